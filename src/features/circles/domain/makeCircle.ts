import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import { mapSuccess, success, successOrNull } from '../../../core/result';
import { nextMoment } from '../../../core/state/OptimisticStore';
import { getCircleByName } from '../data/circlesRepository';
import { createCircle } from '../data/newCirclesRepository';
import type { CircleChanges } from './circleChanges';
import { keepCircle } from './CircleStore';

/** Answers the id of the new circle. */
export function makeCircle(wanted: CircleChanges) {
  // Keyboards leave a space after a word, and the back end drops it.
  const name = wanted.name?.trim() ?? '';
  const description = wanted.description?.trim();
  const made = lookWhenLost(createCircle({ ...wanted, name, description }), async () => {
    const named = successOrNull(await getCircleByName(name));
    // Somebody else may have been first.
    const isOwn = named?.role === 'DIRECTOR' && named.description === description && named.membersCount === 1;
    return isOwn ? success(named) : undefined;
  });
  return mapSuccess(made, (circle) => keepCircle(circle, nextMoment()));
}
