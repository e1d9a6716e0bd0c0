// Phones have no other tabs to wait for, so every lock is free.
export const hasTabLocks = true;
export const withTabLock = <Value>(_name: string, task: () => Promise<Value>) => task();
