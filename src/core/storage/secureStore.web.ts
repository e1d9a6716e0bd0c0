import { userStorage } from './otherTabs';
import type { SecureKey } from './secureStore';

/** Not encrypted: browsers have no storage that the page's scripts can't read. */
export const secureStore = {
  /** Other tabs may change the tokens. */
  isShared: true,
  read: async (key: SecureKey) => userStorage.getItem(key) ?? '',
  write: async (key: SecureKey, value: string) =>
    value ? userStorage.setItem(key, value) : userStorage.removeItem(key),
};
