type DeviceStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'key' | 'length'>;

/** Browsers can be told to refuse storage: reading the property itself throws then. The app forgets with the page. */
function openOrRemember(open: () => DeviceStorage | null): DeviceStorage {
  try {
    const storage = open();
    if (storage) return storage;
  } catch {
    // As with none at all.
  }
  const items = new Map<string, string>();
  return {
    getItem: (key) => items.get(key) ?? null,
    setItem: (key, value) => void items.set(key, value),
    removeItem: (key) => void items.delete(key),
    key: (index) => [...items.keys()][index] ?? null,
    get length() {
      return items.size;
    },
  };
}

/** What belongs to the installation: flags, counters. All tabs have it in common. */
export const sharedStorage = openOrRemember(() => globalThis.localStorage);
/** What belongs to one tab, and ends with it. */
export const tabStorage = openOrRemember(() => globalThis.sessionStorage);
