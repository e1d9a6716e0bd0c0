import type { Id } from '../../../core/paging';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/podsRepository';
import { PodStore } from './PodStore';

/** Saves a pod. This can't be undone. */
export const savePod = (podId: Id) =>
  locate(PodStore).update(podId, 'saved', {
    apply: (pod) => ({ ...pod, isSaved: true }),
    send: () => repository.savePod(podId),
  });
