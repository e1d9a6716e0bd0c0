import { Asset } from 'expo-asset';

/** The address of a file that the bundle brings. */
export const addressOf = (file: number) => new URL(Asset.fromModule(file).uri, location.origin).href;

/** Pictures at addresses of the web, as people's and posts' pictures are. */
export const photo = addressOf(require('../assets/images/circle_example_1.webp'));
export const widePhoto = addressOf(require('../assets/images/welcome_circle_2.webp'));
