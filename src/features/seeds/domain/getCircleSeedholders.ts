/** The users who hold seeds of a circle, those with the most seeds first. */
export { getCircleSeedholders } from '../data/seedsRepository';
