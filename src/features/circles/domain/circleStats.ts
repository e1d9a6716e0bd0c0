import type { Id } from '../../../core/paging';
import { getCircleStats } from '../data/circlePostsRepository';

export interface CircleStats {
  readonly likes: number;
  readonly views: number;
  readonly posts: number;
}

export const loadCircleStats = (circleId: Id) => getCircleStats(circleId);
