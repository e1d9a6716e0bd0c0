import { userStorage } from './otherTabs';
import type { SecureKey } from './secureStore';

/** Browsers have no store that scripts of the page couldn't read. */
export const secureStore = {
  /** Other tabs change what is in it. */
  isShared: true,
  read: async (key: SecureKey) => userStorage.getItem(key) ?? '',
  write: async (key: SecureKey, value: string) =>
    value ? userStorage.setItem(key, value) : userStorage.removeItem(key),
};
