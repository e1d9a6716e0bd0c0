import { successOrNull } from '../../../core/result';
import { keepAnswer } from '../../../core/state/keepAnswer';
import { getCircleByName } from '../data/circlesRepository';
import { keepCircle } from './CircleStore';
import { openCircleDetails } from './openCircleDetails';

/** Links that people share say a circle's name. Answers whether there is one. */
export async function openNamedCircle(name: string) {
  const circleId = successOrNull(await keepAnswer(() => getCircleByName(name), keepCircle));
  if (!circleId) return false;
  await openCircleDetails(circleId);
  return true;
}
