import { firstPage, type Id } from '../../../core/paging';
import { OptimisticStore, type LogicalTime } from '../../../core/state/OptimisticStore';
import { loadPageIntoStore } from '../../../core/state/loadIntoStore';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { searchPods } from '../data/podsRepository';
import type { Pod } from './pod';

/** All loaded pods. A vote or a save updates every view that shows the pod. */
export class PodStore extends OptimisticStore<Pod> {
  /** Searches by the pod's name, because the back end has no query for a single pod. */
  readonly load = (id: Id) =>
    loadPageIntoStore(
      () => searchPods({ nameStartsWith: this.serverCopy(id)?.name, orderBy: 'ByScore' }, firstPage(50)),
      putPod,
    );
}

export const usePod = (id: Id) => useStoredItem(locate(PodStore), id);

export function putPod(pod: Pod, requestedAt: LogicalTime): Id {
  locate(PodStore).put(pod.id, pod, requestedAt);
  return pod.id;
}
