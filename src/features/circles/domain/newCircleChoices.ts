import { getDefaultCircleConfigOptions, listCircleGroups } from '../data/newCirclesRepository';

/** The topics that a circle can have. */
export const loadCircleGroups = () => listCircleGroups();

/** The options of a new circle, such as comments, with their default values. */
export const loadNewCircleOptions = () => getDefaultCircleConfigOptions();
