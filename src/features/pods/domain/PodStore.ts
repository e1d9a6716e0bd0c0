import { firstPage, type Id } from '../../../core/paging';
import { OptimisticStore, type Moment } from '../../../core/state/OptimisticStore';
import { putPage } from '../../../core/state/putAnswer';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { searchPods } from '../data/podsRepository';
import type { Pod } from './pod';

/** All loaded pods. A vote or a save updates every view that shows the pod. */
export class PodStore extends OptimisticStore<Pod> {
  /** Searches by the pod's name, because the back end has no query for a single pod. */
  readonly load = (id: Id) =>
    putPage(
      () => searchPods({ nameStartsWith: this.told(id)?.name, orderBy: 'ByScore' }, firstPage(50)),
      putPod,
    );
}

export const usePod = (id: Id) => useStoredItem(locate(PodStore), id);

export function putPod(pod: Pod, askedAt: Moment): Id {
  locate(PodStore).put(pod.id, pod, askedAt);
  return pod.id;
}
