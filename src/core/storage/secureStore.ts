import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

export type SecureKey = 'GQL_ACCESS_TOKEN' | 'GQL_REFRESH_TOKEN';

/** Stores the tokens, encrypted by the phone. */
export const secureStore = {
  isShared: false,
  read: async (key: SecureKey) => (await getItemAsync(key)) ?? '',
  write: async (key: SecureKey, value: string) => (value ? setItemAsync(key, value) : deleteItemAsync(key)),
};
