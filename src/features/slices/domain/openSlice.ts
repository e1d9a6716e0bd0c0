import { openPage } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';
import { nextMoment } from '../../../core/state/OptimisticStore';
import type { Slice } from './slice';
import { putSlice } from './SliceStore';

/** Nobody can ask for a single slice, so whoever opens one brings it along. */
export const openSlice = (slice: Slice) =>
  openPage('SliceDetails', { sliceId: putSlice(slice, nextMoment()) });

export const openSliceCreation = (circleId: Id) => openPage('SliceEditor', { circleId });
