import { failureOf } from '../../../core/failure';
import type { Id } from '../../../core/paging';
import { failed } from '../../../core/result';
import { OptimisticStore, type LogicalTime } from '../../../core/state/OptimisticStore';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import type { Slice } from './slice';

export class SliceStore extends OptimisticStore<Slice> {
  /** Always fails: the back end has no query for slices, and returns a slice only in response to a change. */
  readonly load = () => Promise.resolve(failed(failureOf('GetSliceFailure')()));
}

export const useSlice = (id: Id) => useStoredItem(locate(SliceStore), id);

export function putSlice(slice: Slice, requestedAt: LogicalTime): Id {
  locate(SliceStore).put(slice.id, slice, requestedAt);
  return slice.id;
}
