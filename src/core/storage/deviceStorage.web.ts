type DeviceStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>;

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
  };
}

/** What belongs to the installation: flags, counters. */
export const sharedStorage = openOrRemember(() => globalThis.localStorage);
/** What belongs to the person who is signed in: of one tab, so that two tabs can be two people. */
export const personalStorage = openOrRemember(() => globalThis.sessionStorage);
