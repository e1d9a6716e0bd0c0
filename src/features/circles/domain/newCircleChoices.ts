/** The topics that a circle can have. */
export { listCircleGroups } from '../data/newCirclesRepository';

/** The options of a new circle, such as comments, with their default values. */
export { getDefaultCircleConfigOptions } from '../data/newCirclesRepository';
