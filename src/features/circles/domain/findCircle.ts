import { keepAnswer } from '../../../core/state/keepAnswer';
import { getCircleByName } from '../data/circlesRepository';
import { keepCircle } from './CircleStore';

/** The id of the circle of that name: links that people share say no more. */
export const findCircle = (name: string) => keepAnswer(() => getCircleByName(name), keepCircle);
