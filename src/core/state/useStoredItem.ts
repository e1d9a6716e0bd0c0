import { useSyncExternalStore } from 'react';
import type { Id } from '../paging';
import type { OptimisticStore } from './OptimisticStore';

/** Returns one item of a store, or undefined until it is loaded. */
export const useStoredItem = <Item>(store: OptimisticStore<Item>, id: Id): Item | undefined =>
  useStoredPart(store, id, wholeItem);

/** Returns a text, number or flag of an item. Re-renders only when this value changes, not for the rest of the item. */
export function useStoredPart<Item, Part>(
  store: OptimisticStore<Item>,
  id: Id,
  partOf: (item: Item) => Part,
): Part | undefined {
  const read = () => {
    const item = store.get(id);
    return item === undefined ? undefined : partOf(item);
  };
  return useSyncExternalStore((listener) => store.subscribeTo(id, listener), read, read);
}

const wholeItem = <Item>(item: Item) => item;
