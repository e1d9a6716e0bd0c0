import { Paths } from 'expo-file-system';

/** Contains the copies of chosen files. On iPhones, app updates move the folder together with its files. */
export const cacheFolder = () => Paths.cache.uri;
