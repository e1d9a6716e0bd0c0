import type { CursorInput } from '../../../core/paging';
import { putPage } from '../../../core/state/putAnswer';
import { getCirclePods, getTrendingPods, searchPods } from '../data/podsRepository';
import { putPod } from './PodStore';

export { getPodTags as loadPodTags, type AppOrder } from '../data/podsRepository';

/** Returns a page of pod ids. A pod that runs in several circles appears several times. */
export const loadCirclePods = (cursor: CursorInput) => putPage(() => getCirclePods(cursor), putPod);

export const loadTrendingPods = (cursor: CursorInput) => putPage(() => getTrendingPods(cursor), putPod);

export const loadFoundPods = (search: Parameters<typeof searchPods>[0], cursor: CursorInput) =>
  putPage(() => searchPods(search, cursor), putPod);
