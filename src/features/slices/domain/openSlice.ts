import { openPage } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';
import { nextLogicalTime } from '../../../core/state/OptimisticStore';
import type { Slice } from './slice';
import { putSlice } from './SliceStore';

/** Takes the whole slice, not only its id: the back end has no query to load it. */
export const openSlice = (slice: Slice) =>
  openPage('SliceDetails', { sliceId: putSlice(slice, nextLogicalTime()) });

export const openSliceCreation = (circleId: Id) => openPage('SliceEditor', { circleId });
