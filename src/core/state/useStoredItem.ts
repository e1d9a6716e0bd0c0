import { useSyncExternalStore } from 'react';
import type { Id } from '../paging';
import type { OptimisticStore } from './OptimisticStore';

/** One item of a store; undefined as long as nobody has read it. */
export const useStoredItem = <Item>(store: OptimisticStore<Item>, id: Id): Item | undefined =>
  useStoredPart(store, id, whole);

/** A text, number or flag that an item tells. What else changes of the item redraws nobody who only asks for this. */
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

const whole = <Item>(item: Item) => item;
