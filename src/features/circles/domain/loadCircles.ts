import { mapItems, type CursorInput, type Id } from '../../../core/paging';
import { loadIntoStore, loadPageIntoStore } from '../../../core/state/loadIntoStore';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/circlesRepository';
import { CircleStore, putCircle } from './CircleStore';

/** Reloads a circle for all views that show it. */
export const loadCircle = (circleId: Id) => locate(CircleStore).load(circleId);

export { getCircleStats } from '../data/circlePostsRepository';

/** Returns a page of ids: the circles that the user opened last. */
export const loadLastViewedCircles = (cursor: CursorInput) =>
  loadPageIntoStore(() => repository.getLastViewedCircles(cursor), putCircle);

export const loadMyCircles = (cursor: CursorInput) =>
  loadPageIntoStore(() => repository.getUserCircles(cursor), putCircle);

export const searchCircles = (text: string, cursor: CursorInput) =>
  loadPageIntoStore(() => repository.searchCircles(text, cursor), putCircle);

/** Circles that the user can post in. Without a search, the one that they last posted in comes first. */
export const loadCirclesToPostIn = (search: string, cursor: CursorInput) =>
  loadIntoStore(
    () => repository.getRecommendedCircles('CreatingPost', search, cursor),
    ({ recommended, postedTo }, requestedAt) => {
      const [lastPostedTo] = search === '' ? postedTo.items : [];
      const others = recommended.items.filter(({ id }) => id !== lastPostedTo?.id);
      const items = lastPostedTo && cursor.id === '' ? [lastPostedTo, ...others] : others;
      for (const circle of items) putCircle(circle, requestedAt);
      return {
        ...recommended,
        items: items.map((circle) => ({ ...circle, isRecent: circle === lastPostedTo })),
      };
    },
  );

export type PodPurpose = 'LaunchingPod' | 'EnablingPod';

/** `LaunchingPod`: circles that have the pod. `EnablingPod`: circles to which the user may add it. */
export const loadCirclesForPod = (kind: PodPurpose, podId: Id, search: string, cursor: CursorInput) =>
  loadIntoStore(
    () => repository.getRecommendedCircles(kind, search, cursor, podId),
    ({ recommended }, requestedAt) => mapItems(recommended, (circle) => putCircle(circle, requestedAt)),
  );
