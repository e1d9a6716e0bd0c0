/** False on pages without HTTPS, where browsers offer no locks between tabs. */
export const hasTabLocks = Boolean(globalThis.navigator?.locks);

/**
 * Waits for a lock that only one tab can hold. Returns a function that releases it, or undefined if `wait` aborts. 'none'
 * doesn't wait. 'stolen' takes the lock from the tab that holds it, where `onStolen` is called.
 */
export function acquireTabLock(name: string, wait?: AbortSignal | 'none' | 'stolen', onStolen?: () => void) {
  return new Promise<(() => void) | undefined>((resolve) => {
    if (!hasTabLocks) return resolve(undefined);
    const options =
      typeof wait === 'string'
        ? { ifAvailable: wait === 'none', steal: wait === 'stolen' }
        : { signal: wait };
    const holdLock = (lock: Lock | null) =>
      new Promise<void>((release) => (lock ? resolve(release) : release(resolve(undefined))));
    // Timed out, stolen, or refused by a browser that blocks storage.
    navigator.locks.request(name, options, holdLock).catch(() => {
      resolve(undefined);
      onStolen?.();
    });
  });
}

/** Keeps the lock a moment longer, until other tabs see what was stored. */
const releaseDelay = 100;
/** The longest wait for another tab, which the browser may have suspended. */
const lockTimeout = 30_000;

export async function withTabLock<Value>(name: string, task: () => Promise<Value>): Promise<Value> {
  const release = await acquireTabLock(name, AbortSignal.timeout(lockTimeout));
  try {
    return await task();
  } finally {
    if (release) setTimeout(release, releaseDelay);
  }
}
