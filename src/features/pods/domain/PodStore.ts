import { firstPage, type Id } from '../../../core/paging';
import { OptimisticStore, type Moment } from '../../../core/state/OptimisticStore';
import { putPage } from '../../../core/state/putAnswer';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { searchPods } from '../data/podsRepository';
import type { Pod } from './pod';

/** Every pod that has come in: a vote or a save shows on all cards of it. */
export class PodStore extends OptimisticStore<Pod> {
  /** Nothing reads a single pod, but by its name it is found. */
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
