import { problemOf, type Problem } from '../../../core/graphql/problemOf';
import { openPage } from '../../../core/navigation/navigation';
import { showFailureSheet } from '../../../core/overlays/overlays';
import type { Id } from '../../../core/paging';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { CircleStore } from '../../circles/domain/CircleStore';
import { loadCircle } from '../../circles/domain/loadCircles';
import { openUserProfile } from '../../profiles/domain/openUserProfile';
import { getLoadedElection, loadElection } from '../domain/ElectionStore';

export class DirectorElectionPresenter extends Presenter<{ readonly problem?: Problem }> {
  readonly #circleId: Id;

  constructor(circleId: Id) {
    super({});
    this.#circleId = circleId;
  }

  /** Loads the results, even if the circle itself fails to load. Called each time the page comes to the front. */
  readonly load = async () => {
    this.emitIfNotClosed({ problem: undefined });
    if (!locate(CircleStore).get(this.#circleId)) void loadCircle(this.#circleId);
    const result = await loadElection(this.#circleId);
    if ('value' in result) return;
    const problem = problemOf(result.failure);
    // Show a sheet if the page can't show the problem: it still shows earlier results, or has no text for a private circle.
    if (getLoadedElection(this.#circleId) || problem === 'private') void showFailureSheet();
    this.emitIfNotClosed({ problem });
  };

  readonly openVote = () => void openPage('DirectorVote', { circleId: this.#circleId });

  readonly openCandidateProfile = (userId: Id) => void openUserProfile(userId);

  readonly openElectionsInfo = () => void openPage('ElectionsInfo');
}
