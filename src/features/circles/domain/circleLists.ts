import type { CursorInput } from '../../../core/paging';
import { getLastViewedCircles, getUserCircles } from '../data/circlesRepository';
import { keepCircles } from './CircleStore';

/** Pages of circle ids, for lists such as those of the side menu. */
export const loadLastViewedCircles = (cursor: CursorInput) => keepCircles(() => getLastViewedCircles(cursor));

export const loadMyCircles = (cursor: CursorInput) => keepCircles(() => getUserCircles(cursor));
