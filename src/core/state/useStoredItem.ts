import { useSyncExternalStore } from 'react';
import type { Id } from '../paging';
import type { OptimisticStore } from './OptimisticStore';

/** One item of a store; undefined as long as nobody has read it. */
export function useStoredItem<Item>(store: OptimisticStore<Item>, id: Id): Item | undefined {
  const read = () => store.get(id);
  return useSyncExternalStore((listener) => store.subscribeTo(id, listener), read, read);
}
