import { Image } from 'expo-image';

/** Prefetches pictures that are about to be shown. A picture that fails to load is loaded again when it is shown. */
export const fetchPictures = (urls: readonly string[]) => void Image.prefetch([...urls]).catch(() => false);
