import type { Id } from '../../../core/paging';
import { keepAnswer } from '../../../core/state/keepAnswer';
import { OptimisticStore, type Moment } from '../../../core/state/OptimisticStore';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { updateSlice } from '../data/slicesRepository';
import type { Slice } from './slice';

export class SliceStore extends OptimisticStore<Slice> {
  /** The back end tells of a slice only to those who may change it: as the answer to a change, here of nothing. */
  readonly load = (id: Id) => keepAnswer(() => updateSlice(id, {}), keepSlice);
}

export const useSlice = (id: Id) => useStoredItem(locate(SliceStore), id);

export function keepSlice(slice: Slice, askedAt: Moment): Id {
  locate(SliceStore).put(slice.id, slice, askedAt);
  return slice.id;
}
