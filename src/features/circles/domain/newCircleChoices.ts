import { getDefaultCircleConfigOptions, listCircleGroups } from '../data/newCirclesRepository';

/** What circles can be about. */
export const loadCircleGroups = () => listCircleGroups();

/** What people can do in a new circle. */
export const loadNewCircleOptions = () => getDefaultCircleConfigOptions();
