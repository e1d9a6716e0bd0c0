import type { CursorInput } from '../../../core/paging';
import { loadPageIntoStore } from '../../../core/state/loadIntoStore';
import { getCirclePods, getTrendingPods, searchPods } from '../data/podsRepository';
import { putPod } from './PodStore';

export { getPodTags, type AppOrder } from '../data/podsRepository';

/** Returns a page of pod ids. A pod that runs in several circles appears several times. */
export const loadCirclePods = (cursor: CursorInput) => loadPageIntoStore(() => getCirclePods(cursor), putPod);

export const loadTrendingPods = (cursor: CursorInput) =>
  loadPageIntoStore(() => getTrendingPods(cursor), putPod);

export const loadFoundPods = (search: Parameters<typeof searchPods>[0], cursor: CursorInput) =>
  loadPageIntoStore(() => searchPods(search, cursor), putPod);
