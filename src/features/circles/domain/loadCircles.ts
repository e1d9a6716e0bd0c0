import { mapItems, type CursorInput, type Id } from '../../../core/paging';
import { putAnswer, putPage } from '../../../core/state/putAnswer';
import { locate } from '../../../dependency_injection/locator';
import { getCircleStats } from '../data/circlePostsRepository';
import * as repository from '../data/circlesRepository';
import { CircleStore, putCircle } from './CircleStore';

/** Reads one circle anew for all who show it. */
export const loadCircle = (circleId: Id) => locate(CircleStore).load(circleId);

export const loadCircleStats = (circleId: Id) => getCircleStats(circleId);

/** Pages of circle ids, for lists such as those of the side menu. */
export const loadLastViewedCircles = (cursor: CursorInput) =>
  putPage(() => repository.getLastViewedCircles(cursor), putCircle);

export const loadMyCircles = (cursor: CursorInput) =>
  putPage(() => repository.getUserCircles(cursor), putCircle);

export const searchCircles = (text: string, cursor: CursorInput) =>
  putPage(() => repository.searchCircles(text, cursor), putCircle);

/** Those to post in. Without a search the one that the person posted in last stands in front, and every circle once. */
export const loadCirclesToPostIn = (search: string, cursor: CursorInput) =>
  putAnswer(
    () => repository.getRecommendedCircles('CreatingPost', search, cursor),
    ({ recommended, postedTo }, askedAt) => {
      const [last] = search === '' ? postedTo.items : [];
      const others = recommended.items.filter(({ id }) => id !== last?.id);
      const items = last && cursor.id === '' ? [last, ...others] : others;
      for (const circle of items) putCircle(circle, askedAt);
      return { ...recommended, items: items.map((circle) => ({ ...circle, isRecent: circle === last })) };
    },
  );

export type PodPurpose = 'LaunchingPod' | 'EnablingPod';

/** Where a pod runs already, or where the person may add it. */
export const loadCirclesForPod = (kind: PodPurpose, podId: Id, search: string, cursor: CursorInput) =>
  putAnswer(
    () => repository.getRecommendedCircles(kind, search, cursor, podId),
    ({ recommended }, askedAt) => mapItems(recommended, (circle) => putCircle(circle, askedAt)),
  );
