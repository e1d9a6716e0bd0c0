import type { CursorInput, Id } from '../../../core/paging';
import { keepAnswer, keepPage } from '../../../core/state/keepAnswer';
import { getCircle, getLastViewedCircles, getUserCircles } from '../data/circlesRepository';
import { keepCircle } from './CircleStore';

/** Reads one circle anew for all who show it. */
export const loadCircle = (circleId: Id) => keepAnswer(() => getCircle(circleId), keepCircle);

/** Pages of circle ids, for lists such as those of the side menu. */
export const loadLastViewedCircles = (cursor: CursorInput) =>
  keepPage(() => getLastViewedCircles(cursor), keepCircle);

export const loadMyCircles = (cursor: CursorInput) => keepPage(() => getUserCircles(cursor), keepCircle);
