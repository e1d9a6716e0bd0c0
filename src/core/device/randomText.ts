import { getRandomBytes } from 'expo-crypto';

/** Exactly 64, so that all of them are equally likely. */
const letters = '0123456789ABCDEFGHIJKLMNOPQRSTUVXYZabcdefghijklmnopqrstuvwxyz-._';

/** Returns 32 random characters that cannot be guessed. */
export const randomText = () =>
  Array.from(getRandomBytes(32), (byte) => letters[byte % letters.length]).join('');
