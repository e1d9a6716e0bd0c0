import { makeDisplayableFailure } from '../../../core/displayableFailure';
import { omitUnchanged } from '../../../core/equality';
import type { OperationFailure } from '../../../core/failure';
import { displayableFailureOf } from '../../../core/graphql/displayableFailureOf';
import { retryAfterLostResponse } from '../../../core/graphql/lostResponses';
import { runSeriallyByName } from '../../../core/runSeriallyByName';
import type { Id } from '../../../core/paging';
import { mapSuccess } from '../../../core/result';
import { nextLogicalTime } from '../../../core/state/OptimisticStore';
import { locate } from '../../../dependency_injection/locator';
import { strings } from '../../../localization/strings';
import * as repository from '../data/slicesRepository';
import { newSlice, type SliceChanges } from './sliceChanges';
import { putSlice, SliceStore } from './SliceStore';

/**
 * Creates a slice and returns its id. Not retried automatically after a lost response, because some back ends would
 * create a duplicate. The user can save again.
 */
export const createSlice = (circleId: Id, changes: SliceChanges, requestId: Id) =>
  mapSuccess(repository.createSlice(circleId, { ...newSlice, ...changes }, requestId), (slice) =>
    putSlice(slice, nextLogicalTime()),
  );

/**
 * Saves changes to a slice, then shows them on its page. Every update sends all text fields, so parallel updates would
 * overwrite each other. They run one at a time.
 */
export const changeSlice = (sliceId: Id, changes: SliceChanges) =>
  runSeriallyByName(`slice ${sliceId}`, () => change(sliceId, changes));

/** Returns only the changes that differ from the slice's current values. */
export const withoutUnchangedSliceValues = (sliceId: Id | undefined, changes: SliceChanges) =>
  omitUnchanged(locate(SliceStore).get(sliceId ?? '') ?? {}, changes);

/** Also sends unchanged values, because a back end may clear missing ones. */
function change(sliceId: Id, changes: SliceChanges) {
  const slice = locate(SliceStore).get(sliceId);
  const { name, description, rules, isPrivate, isDiscoverable } = { ...slice };
  const currentValues = {
    ...{ name, isPrivate, isDiscoverable },
    description: description || undefined,
    rules: rules || undefined,
  };
  return mapSuccess(
    retryAfterLostResponse(() => repository.updateSlice(sliceId, { ...currentValues, ...changes })),
    (updatedSlice) => putSlice(updatedSlice, nextLogicalTime()),
  );
}

export const displayableSliceFailure = (failure: OperationFailure) =>
  failure.type === 'sliceNameTaken'
    ? makeDisplayableFailure(strings().sliceNameTaken)
    : displayableFailureOf(failure);
