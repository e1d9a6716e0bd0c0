/** Counts a view of the circle, which also adds it to the user's recent circles. */
export { viewCircle } from '../data/circlesRepository';
