import { makeDisplayableFailure } from '../../../core/displayableFailure';
import { OperationFailure } from '../../../core/failure';
import { displayableFailureOf } from '../../../core/graphql/displayableFailureOf';
import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import { inTurn } from '../../../core/inTurn';
import type { Id } from '../../../core/paging';
import { failed, mapSuccess, success, successOrNull, type Result } from '../../../core/result';
import { nextMoment } from '../../../core/state/OptimisticStore';
import { strings } from '../../../localization/strings';
import { updateCircle } from '../data/circleChangesRepository';
import { getCircle } from '../data/circlesRepository';
import type { Circle } from './circle';
import { isChanged, type CircleChanges } from './circleChanges';
import { putCircle } from './CircleStore';

/**
 * Shows on every page once the back end has it. A text that others have written anew since it was `seen` stays. What the circle
 * said before goes along, and with a picture that takes long it would undo what was saved meanwhile.
 */
export const changeCircle = (circleId: Id, changes: CircleChanges) =>
  inTurn(`circle ${circleId}`, () => change(circleId, changes));

async function change(circleId: Id, changes: CircleChanges): Promise<Result<OperationFailure, Id>> {
  // What it says goes along with each change, and others may have changed that meanwhile.
  const askedAt = nextMoment();
  const read = await getCircle(circleId);
  if ('failure' in read) return read;
  const before = read.value;
  const { seen } = changes;
  const isOvertaken = (text: 'description' | 'rulesText') =>
    seen && ![undefined, before[text]].includes(changes[text]) && before[text] !== seen[text];
  if (isOvertaken('description') || isOvertaken('rulesText')) {
    putCircle(before, askedAt);
    return failed(new OperationFailure('UpdateCircleFailure', 'changedMeanwhile'));
  }
  const changed = lookWhenLost(updateCircle(before, changes), async () => {
    const now = successOrNull(await getCircle(circleId));
    return now && isDone(now, changes, before) ? success(now) : undefined;
  });
  // What was asked meanwhile may have been answered with the circle as it was.
  return mapSuccess(changed, (circle) => putCircle(circle, nextMoment()));
}

/** What became of a picture shows only in its new address. */
function isDone(now: Circle, { picture, cover, ...others }: CircleChanges, before: Circle) {
  return (
    !isChanged(now, others) &&
    (!picture || now.imageFile !== before.imageFile) &&
    (!cover || now.coverImageFile !== before.coverImageFile)
  );
}

/** Says what is wrong with a name, and who was quicker. */
export function displayableCircleFailure(failure: OperationFailure) {
  const { circleNameTaken, circleNameTooLong, circleTextReplaced } = strings();
  if (failure.type === 'circleNameTaken') return makeDisplayableFailure(circleNameTaken);
  if (failure.type === 'circleNameTooLong') return makeDisplayableFailure(circleNameTooLong);
  if (failure.type === 'changedMeanwhile') return makeDisplayableFailure(circleTextReplaced);
  return displayableFailureOf(failure);
}
