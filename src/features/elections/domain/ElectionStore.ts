import type { Id } from '../../../core/paging';
import { OptimisticStore } from '../../../core/state/OptimisticStore';
import { putAnswer } from '../../../core/state/putAnswer';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { getElection } from '../data/electionsRepository';
import type { DirectorElection } from './election';

/** All loaded elections, by the id of their circle. */
class ElectionStore extends OptimisticStore<DirectorElection> {
  readonly load = (circleId: Id) =>
    putAnswer(
      () => getElection(circleId),
      (election, askedAt) => {
        this.put(circleId, election, askedAt);
        return election;
      },
    );
}

/** Reloads a circle's election for all views that show it. */
export const loadElection = (circleId: Id) => locate(ElectionStore).load(circleId);

export const knownElection = (circleId: Id) => locate(ElectionStore).get(circleId);

export const useElection = (circleId: Id) => useStoredItem(locate(ElectionStore), circleId);
