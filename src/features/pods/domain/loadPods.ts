import type { CursorInput } from '../../../core/paging';
import { keepPage } from '../../../core/state/keepAnswer';
import { getCirclePods, getTrendingPods, searchPods } from '../data/podsRepository';
import { keepPod } from './PodStore';

export { getPodTags as loadPodTags, type AppOrder } from '../data/podsRepository';

/** Pages of pod ids. A pod that runs in several circles comes several times. */
export const loadCirclePods = (cursor: CursorInput) => keepPage(() => getCirclePods(cursor), keepPod);

export const loadTrendingPods = (cursor: CursorInput) => keepPage(() => getTrendingPods(cursor), keepPod);

export const loadFoundPods = (search: Parameters<typeof searchPods>[0], cursor: CursorInput) =>
  keepPage(() => searchPods(search, cursor), keepPod);
