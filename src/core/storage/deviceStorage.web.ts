type DeviceStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem' | 'key' | 'length'>;

/** Falls back to memory if the browser blocks storage. In that case, even reading `localStorage` throws. */
function openStorageOrUseMemory(open: () => DeviceStorage | null): DeviceStorage {
  try {
    const storage = open();
    if (storage) return storage;
  } catch {
    // Use memory.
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

/** Data of this installation, such as flags and counters. Shared by all tabs. */
export const sharedStorage = openStorageOrUseMemory(() => globalThis.localStorage);
/** Data of one tab, deleted when the tab is closed. */
export const tabStorage = openStorageOrUseMemory(() => globalThis.sessionStorage);
