import type { CursorInput } from '../../../core/paging';
import { loadPageIntoStore } from '../../../core/state/loadIntoStore';
import * as repository from '../data/podsRepository';
import { putPod } from './PodStore';

export { getPodTags, type AppOrder } from '../data/podsRepository';

/** Returns a page of pod ids. A pod that runs in several circles appears several times. */
export const loadCirclePods = (cursor: CursorInput) =>
  loadPageIntoStore(() => repository.getCirclePods(cursor), putPod);

export const loadTrendingPods = (cursor: CursorInput) =>
  loadPageIntoStore(() => repository.getTrendingPods(cursor), putPod);

export const searchPods = (search: Parameters<typeof repository.searchPods>[0], cursor: CursorInput) =>
  loadPageIntoStore(() => repository.searchPods(search, cursor), putPod);
