import type { Id } from '../../../core/paging';
import { OptimisticStore } from '../../../core/state/OptimisticStore';
import { loadIntoStore } from '../../../core/state/loadIntoStore';
import { useStoredItem } from '../../../core/state/useStoredItem';
import { locate } from '../../../dependency_injection/locator';
import { getElection } from '../data/electionsRepository';
import type { DirectorElection } from './election';

/** All loaded elections, by the id of their circle. */
class ElectionStore extends OptimisticStore<DirectorElection> {
  readonly load = (circleId: Id) =>
    loadIntoStore(
      () => getElection(circleId),
      (election, requestedAt) => {
        this.put(circleId, election, requestedAt);
        return election;
      },
    );
}

/** Reloads a circle's election for all views that show it. */
export const loadElection = (circleId: Id) => locate(ElectionStore).load(circleId);

export const getLoadedElection = (circleId: Id) => locate(ElectionStore).get(circleId);

export const useElection = (circleId: Id) => useStoredItem(locate(ElectionStore), circleId);
