import type { Id } from '../../../core/paging';
import { getCircleSeedholders } from '../data/seedsRepository';

/** Who holds the seeds of a circle, those with the most first. */
export const loadSeedholders = (circleId: Id) => getCircleSeedholders(circleId);
