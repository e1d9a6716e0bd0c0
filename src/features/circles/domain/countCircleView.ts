import type { Id } from '../../../core/paging';
import { viewCircle } from '../data/circlesRepository';

/** Counts a view of the circle, which also adds it to the user's recent circles. */
export const countCircleView = (circleId: Id) => viewCircle(circleId);
