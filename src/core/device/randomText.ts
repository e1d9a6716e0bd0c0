import { getRandomBytes } from 'expo-crypto';

/** Exactly 64, so that all of them are equally likely. */
const characters = '0123456789ABCDEFGHIJKLMNOPQRSTUVXYZabcdefghijklmnopqrstuvwxyz-._';

/** Returns 32 random characters that cannot be guessed. */
export const randomText = () =>
  Array.from(getRandomBytes(32), (byte) => characters[byte % characters.length]).join('');
