import { Image } from 'expo-image';

/** Brings pictures that are about to be shown. One that doesn't come is asked for again when it is. */
export const fetchPictures = (urls: readonly string[]) => void Image.prefetch([...urls]).catch(() => false);
