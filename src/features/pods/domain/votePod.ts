import type { Id } from '../../../core/paging';
import { locate } from '../../../dependency_injection/locator';
import { changeVote } from '../data/podsRepository';
import { PodStore } from './PodStore';

/** Votes for a pod, or removes the vote. */
export const votePod = (podId: Id, isUpvoted: boolean) =>
  locate(PodStore).update(podId, 'vote', {
    apply: (pod) =>
      pod.isUpvoted === isUpvoted ? pod : { ...pod, isUpvoted, upvotes: pod.upvotes + (isUpvoted ? 1 : -1) },
    send: () => changeVote(podId, isUpvoted),
  });
