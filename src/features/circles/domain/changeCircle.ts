import { makeDisplayableFailure } from '../../../core/displayableFailure';
import type { OperationFailure } from '../../../core/failure';
import { displayableRefusal } from '../../../core/graphql/displayableRefusal';
import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import type { Id } from '../../../core/paging';
import { mapSuccess, success, successOrNull } from '../../../core/result';
import { nextMoment } from '../../../core/state/OptimisticStore';
import { strings } from '../../../localization/strings';
import { updateCircle } from '../data/circleChangesRepository';
import { getCircle } from '../data/circlesRepository';
import type { Circle } from './circle';
import { isChanged, type CircleChanges } from './circleChanges';
import { keepCircle } from './CircleStore';

/** Shows on every page once the back end has it. */
export async function changeCircle(circleId: Id, changes: CircleChanges) {
  // What it says goes along with each change, and others may have changed that meanwhile.
  const read = await getCircle(circleId);
  if ('failure' in read) return read;
  const before = read.value;
  const changed = lookWhenLost(updateCircle(before, changes), async () => {
    const now = successOrNull(await getCircle(circleId));
    return now && isDone(now, changes, before) ? success(now) : undefined;
  });
  // What was asked meanwhile may have been answered with the circle as it was.
  return mapSuccess(changed, (circle) => keepCircle(circle, nextMoment()));
}

/** What became of a picture shows only in its new address. */
function isDone(now: Circle, { picture, cover, ...others }: CircleChanges, before: Circle) {
  return (
    !isChanged(now, others) &&
    (!picture || now.imageFile !== before.imageFile) &&
    (!cover || now.coverImageFile !== before.coverImageFile)
  );
}

/** Says what is wrong with a name. */
export function displayableCircleFailure(failure: OperationFailure) {
  const { circleNameTaken, circleNameTooLong } = strings();
  if (failure.type === 'circleNameTaken') return makeDisplayableFailure(circleNameTaken);
  if (failure.type === 'circleNameTooLong') return makeDisplayableFailure(circleNameTooLong);
  return displayableRefusal(failure);
}
