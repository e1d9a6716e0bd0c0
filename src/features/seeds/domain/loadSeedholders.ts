import type { Id } from '../../../core/paging';
import { getCircleSeedholders } from '../data/seedsRepository';

/** The users who hold seeds of a circle, those with the most seeds first. */
export const loadSeedholders = (circleId: Id) => getCircleSeedholders(circleId);
