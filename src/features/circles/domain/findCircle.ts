import { putAnswer } from '../../../core/state/putAnswer';
import { getCircleByName } from '../data/circlesRepository';
import { putCircle } from './CircleStore';

/** The id of the circle of that name: links that people share say no more. */
export const findCircle = (name: string) => putAnswer(() => getCircleByName(name), putCircle);
