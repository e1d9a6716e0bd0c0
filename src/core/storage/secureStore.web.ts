import { personalStorage } from './deviceStorage';
import type { SecureKey } from './secureStore';

/** Browsers have no store that scripts of the page couldn't read: the tokens end with the tab. */
export const secureStore = {
  read: async (key: SecureKey) => personalStorage.getItem(key) ?? '',
  write: async (key: SecureKey, value: string) =>
    value ? personalStorage.setItem(key, value) : personalStorage.removeItem(key),
};
