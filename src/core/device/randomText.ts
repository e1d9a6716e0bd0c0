import { getRandomBytes } from 'expo-crypto';

/** 64 of them, so that each is as likely. */
const letters = '0123456789ABCDEFGHIJKLMNOPQRSTUVXYZabcdefghijklmnopqrstuvwxyz-._';

/** 32 letters that nobody can guess. */
export const randomText = () =>
  Array.from(getRandomBytes(32), (byte) => letters[byte % letters.length]).join('');
