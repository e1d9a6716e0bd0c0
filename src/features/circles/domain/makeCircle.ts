import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import { mapSuccess, success, successOrNull } from '../../../core/result';
import { nextMoment } from '../../../core/state/OptimisticStore';
import { getCircleByName } from '../data/circlesRepository';
import { createCircle } from '../data/newCirclesRepository';
import type { Circle } from './circle';
import { isChanged, type CircleChanges } from './circleChanges';
import { putCircle } from './CircleStore';

/**
 * Answers the id of the new circle. The same one sent again is that circle: people step back, or reload, meanwhile. `known`
 * are the options that a new circle begins with.
 */
export async function makeCircle(wanted: CircleChanges, known: Circle['options']) {
  // Keyboards leave a space after a word, and the back end drops it.
  const name = wanted.name?.trim() ?? '';
  const description = wanted.description?.trim();
  const { image, visibility, options } = wanted;
  const find = async () => {
    const named = successOrNull(await getCircleByName(name));
    // Somebody else may have been first.
    const isOwn = named?.role === 'DIRECTOR' && named.membersCount === 1;
    return isOwn && !isChanged(named, { description, image, visibility, options })
      ? success(named)
      : undefined;
  };
  const made = await lookWhenLost(createCircle({ ...wanted, name, description }, known), find);
  const isTaken = 'failure' in made && made.failure.type === 'circleNameTaken';
  return mapSuccess((isTaken && (await find())) || made, (circle) => putCircle(circle, nextMoment()));
}
