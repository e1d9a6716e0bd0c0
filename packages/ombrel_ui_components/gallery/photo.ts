import { Asset } from 'expo-asset';

/** Returns the URL of a bundled file. */
export const bundledFileUrl = (file: number) => new URL(Asset.fromModule(file).uri, location.origin).href;

/** Pictures with web URLs, like those of real users and posts. */
export const photo = bundledFileUrl(require('../assets/images/circle_example_1.webp'));
export const widePhoto = bundledFileUrl(require('../assets/images/welcome_circle_2.webp'));
