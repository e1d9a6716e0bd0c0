import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { mapSuccess, success, successOrNull } from '../../../core/result';
import { getCircleByName } from '../data/circlesRepository';
import { createCircle } from '../data/newCirclesRepository';
import { changeCircle, putSavedCircle } from './changeCircle';
import type { Circle } from './circle';
import { isChanged, type CircleChanges } from './circleChanges';

/**
 * Creates a circle and returns its id. If the user sends the same circle again, for example after a reload, returns the
 * existing one instead of failing. `defaultOptions` are the options of a new circle, with their default values.
 */
export async function createOrFindCircle(values: CircleChanges, defaultOptions: Circle['options']) {
  // Keyboards add a space after a word. The back end removes it, so `findExistingCircle` must search without it.
  const name = values.name?.trim() ?? '';
  const description = values.description?.trim();
  const { image, visibility, options } = values;
  const findExistingCircle = async () => {
    const existingCircle = successOrNull(await getCircleByName(name));
    // The name may belong to another user's circle.
    const isOwn = existingCircle?.role === 'DIRECTOR' && existingCircle.membersCount === 1;
    return isOwn && !isChanged(existingCircle, { description, image, visibility, options })
      ? success(existingCircle)
      : undefined;
  };
  const result = await checkAfterLostResponse(
    createCircle({ ...values, name, description }, defaultOptions),
    findExistingCircle,
  );
  const isNameTaken = 'failure' in result && result.failure.type === 'circleNameTaken';
  const existingCircle = isNameTaken ? await findExistingCircle() : undefined;
  const { picture, cover } = values;
  // The user may have chosen other pictures before sending the circle again.
  if (existingCircle && (picture || cover)) return changeCircle(existingCircle.value.id, { picture, cover });
  return mapSuccess(existingCircle ?? result, (circle) => putSavedCircle(circle, values));
}
