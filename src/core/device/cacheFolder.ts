import { Paths } from 'expo-file-system';

/** Here lie the copies of what people choose. On iPhones it moves with each new version of the app, and they with it. */
export const cacheFolder = () => Paths.cache.uri;
