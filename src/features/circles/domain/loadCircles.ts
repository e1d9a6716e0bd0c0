import type { CursorInput, Id } from '../../../core/paging';
import { keepPage } from '../../../core/state/keepAnswer';
import { locate } from '../../../dependency_injection/locator';
import { getLastViewedCircles, getUserCircles } from '../data/circlesRepository';
import { CircleStore, keepCircle } from './CircleStore';

/** Reads one circle anew for all who show it. */
export const loadCircle = (circleId: Id) => locate(CircleStore).load(circleId);

/** Pages of circle ids, for lists such as those of the side menu. */
export const loadLastViewedCircles = (cursor: CursorInput) =>
  keepPage(() => getLastViewedCircles(cursor), keepCircle);

export const loadMyCircles = (cursor: CursorInput) => keepPage(() => getUserCircles(cursor), keepCircle);
