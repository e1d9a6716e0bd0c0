import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { mapSuccess, success, successOrNull } from '../../../core/result';
import { nextLogicalTime } from '../../../core/state/OptimisticStore';
import { getCircleByName } from '../data/circlesRepository';
import { createCircle } from '../data/newCirclesRepository';
import type { Circle } from './circle';
import { isChanged, type CircleChanges } from './circleChanges';
import { putCircle } from './CircleStore';

/**
 * Creates a circle and returns its id. If the user sends the same circle again, for example after a reload, returns the
 * existing one instead of failing. `known` are the options of a new circle, with their default values.
 */
export async function createOrFindCircle(wanted: CircleChanges, known: Circle['options']) {
  // Keyboards add a space after a word. The back end removes it, so `find` has to compare without it.
  const name = wanted.name?.trim() ?? '';
  const description = wanted.description?.trim();
  const { image, visibility, options } = wanted;
  const find = async () => {
    const named = successOrNull(await getCircleByName(name));
    // The name may belong to another user's circle.
    const isOwn = named?.role === 'DIRECTOR' && named.membersCount === 1;
    return isOwn && !isChanged(named, { description, image, visibility, options })
      ? success(named)
      : undefined;
  };
  const made = await checkAfterLostResponse(createCircle({ ...wanted, name, description }, known), find);
  const isTaken = 'failure' in made && made.failure.type === 'circleNameTaken';
  return mapSuccess((isTaken && (await find())) || made, (circle) => putCircle(circle, nextLogicalTime()));
}
