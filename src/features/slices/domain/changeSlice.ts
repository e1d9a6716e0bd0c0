import { makeDisplayableFailure } from '../../../core/displayableFailure';
import { unlike } from '../../../core/equality';
import type { OperationFailure } from '../../../core/failure';
import { displayableFailureOf } from '../../../core/graphql/displayableFailureOf';
import { sendAgainWhenLost } from '../../../core/graphql/lookWhenLost';
import { inTurn } from '../../../core/inTurn';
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

/**
 * Shows on its page once the back end has it. What the slice said before goes along, and with a picture that takes long it
 * would undo what was saved meanwhile.
 */
export const changeSlice = (sliceId: Id, changes: SliceChanges) =>
  inTurn(`slice ${sliceId}`, () => change(sliceId, changes));

/** Leaves out what the slice already is. */
export const realSliceChanges = (sliceId: Id | undefined, changes: SliceChanges) =>
  unlike(locate(SliceStore).get(sliceId ?? '') ?? {}, changes);

/** All that it says: a back end may take what is missing as empty. */
function change(sliceId: Id, changes: SliceChanges) {
  const slice = locate(SliceStore).get(sliceId);
  const { name, description, rules, isPrivate, isDiscoverable } = { ...slice };
  const known = {
    ...{ name, isPrivate, isDiscoverable },
    description: description || undefined,
    rules: rules || undefined,
  };
  return mapSuccess(
    sendAgainWhenLost(() => updateSlice(sliceId, { ...known, ...changes })),
    (changed) => putSlice(changed, nextMoment()),
  );
}

export const displayableSliceFailure = (failure: OperationFailure) =>
  failure.type === 'sliceNameTaken'
    ? makeDisplayableFailure(strings().sliceNameTaken)
    : displayableFailureOf(failure);
