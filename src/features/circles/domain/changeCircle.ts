import { showLocalFileWhileLoading } from 'ombrel_ui_components/src/images/localFiles';
import { makeDisplayableFailure } from '../../../core/displayableFailure';
import { OperationFailure } from '../../../core/failure';
import { displayableFailureOf } from '../../../core/graphql/displayableFailureOf';
import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { runSeriallyByName } from '../../../core/runSeriallyByName';
import type { Id } from '../../../core/paging';
import { failed, mapSuccess, success, successOrNull, type Result } from '../../../core/result';
import { nextLogicalTime } from '../../../core/state/OptimisticStore';
import { strings } from '../../../localization/strings';
import { updateCircle } from '../data/circleChangesRepository';
import { getCircle } from '../data/circlesRepository';
import type { Circle } from './circle';
import { isChanged, type CircleChanges } from './circleChanges';
import { putCircle } from './CircleStore';

/**
 * Saves changes to a circle, then shows them on every page. Fails if another user has changed the same text since the
 * user started to edit it (`changes.seen`). Every update sends all text fields, so parallel updates would overwrite
 * each other. They run one at a time.
 */
export const changeCircle = (circleId: Id, changes: CircleChanges) =>
  runSeriallyByName(`circle ${circleId}`, () => change(circleId, changes));

async function change(circleId: Id, changes: CircleChanges): Promise<Result<OperationFailure, Id>> {
  // The update also sends the unchanged fields, so get their latest values first.
  const requestedAt = nextLogicalTime();
  const latest = await getCircle(circleId);
  if ('failure' in latest) return latest;
  const before = latest.value;
  const { seen } = changes;
  const wasChangedByOthers = (text: 'description' | 'rulesText') =>
    seen && ![undefined, before[text]].includes(changes[text]) && before[text] !== seen[text];
  if (wasChangedByOthers('description') || wasChangedByOthers('rulesText')) {
    putCircle(before, requestedAt);
    return failed(new OperationFailure('UpdateCircleFailure', 'changedMeanwhile'));
  }
  const result = checkAfterLostResponse(updateCircle(before, changes), async () => {
    const latestCircle = successOrNull(await getCircle(circleId));
    return latestCircle && isSaved(latestCircle, changes, before) ? success(latestCircle) : undefined;
  });
  return mapSuccess(result, (circle) => putSavedCircle(circle, changes));
}

/** Shows a saved circle on every page. Its new pictures stay visible while their stored copies load. */
export function putSavedCircle(circle: Circle, { picture, cover }: CircleChanges) {
  if (picture) showLocalFileWhileLoading(circle.imageFile, picture.uri);
  if (cover) showLocalFileWhileLoading(circle.coverImageFile, cover.uri);
  // Stored with a new time, so that responses to requests sent during the update can't restore the old circle.
  return putCircle(circle, nextLogicalTime());
}

/** Returns true if the changes were saved. A new picture is recognized by its changed address. */
function isSaved(latestCircle: Circle, { picture, cover, ...others }: CircleChanges, before: Circle) {
  return (
    !isChanged(latestCircle, others) &&
    (!picture || latestCircle.imageFile !== before.imageFile) &&
    (!cover || latestCircle.coverImageFile !== before.coverImageFile)
  );
}

/** The message for a rejected name, or a text that another user has changed meanwhile. */
export function displayableCircleFailure(failure: OperationFailure) {
  const { circleNameTaken, circleNameTooLong, circleTextReplaced } = strings();
  if (failure.type === 'circleNameTaken') return makeDisplayableFailure(circleNameTaken);
  if (failure.type === 'circleNameTooLong') return makeDisplayableFailure(circleNameTooLong);
  if (failure.type === 'changedMeanwhile') return makeDisplayableFailure(circleTextReplaced);
  return displayableFailureOf(failure);
}
