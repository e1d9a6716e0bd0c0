import { makeDisplayableFailure } from '../../../core/displayableFailure';
import type { OperationFailure } from '../../../core/failure';
import { displayableFailureOf } from '../../../core/graphql/displayableFailureOf';
import { sendAgainWhenLost } from '../../../core/graphql/lookWhenLost';
import type { Id } from '../../../core/paging';
import { mapSuccess } from '../../../core/result';
import { nextMoment } from '../../../core/state/OptimisticStore';
import { locate } from '../../../dependency_injection/locator';
import { strings } from '../../../localization/strings';
import { createSlice, updateSlice } from '../data/slicesRepository';
import { newSlice, type SliceChanges } from './sliceChanges';
import { putSlice, SliceStore } from './SliceStore';

/** Answers the id of the new slice. */
export const makeSlice = (circleId: Id, changes: SliceChanges, requestId: Id) =>
  mapSuccess(
    sendAgainWhenLost(() => createSlice(circleId, { ...newSlice, ...changes }, requestId)),
    (slice) => putSlice(slice, nextMoment()),
  );

/** Shows on its page once the back end has it. Its name and switches go along: a back end may take a missing one as off. */
export function changeSlice(sliceId: Id, changes: SliceChanges) {
  const { name, isPrivate, isDiscoverable } = { ...locate(SliceStore).get(sliceId) };
  return mapSuccess(
    sendAgainWhenLost(() => updateSlice(sliceId, { name, isPrivate, isDiscoverable, ...changes })),
    (slice) => putSlice(slice, nextMoment()),
  );
}

export const displayableSliceFailure = (failure: OperationFailure) =>
  failure.type === 'sliceNameTaken'
    ? makeDisplayableFailure(strings().sliceNameTaken)
    : displayableFailureOf(failure);
