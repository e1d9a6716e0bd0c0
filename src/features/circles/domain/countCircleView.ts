import type { Id } from '../../../core/paging';
import { viewCircle } from '../data/circlesRepository';

/** Counts that somebody opened the circle, which puts it among their recent ones. */
export const countCircleView = (circleId: Id) => viewCircle(circleId);
