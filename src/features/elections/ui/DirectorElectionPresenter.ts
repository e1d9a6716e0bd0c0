import { openPage } from '../../../core/navigation/navigation';
import { tellBySheet } from '../../../core/overlays/tellFailure';
import type { Id } from '../../../core/paging';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { CircleStore } from '../../circles/domain/CircleStore';
import { loadCircle } from '../../circles/domain/loadCircles';
import { openUserProfile } from '../../profiles/domain/openUserProfile';
import { loadElection } from '../domain/ElectionStore';

export class DirectorElectionPresenter extends Presenter<{ readonly hasFailed: boolean }> {
  readonly #circleId: Id;

  constructor(circleId: Id) {
    super({ hasFailed: false });
    this.#circleId = circleId;
  }

  /** Reads the standings also where the circle can't be read. Others vote while one is on the pages above. */
  readonly load = async () => {
    this.emitIfNotClosed({ hasFailed: false });
    if (!locate(CircleStore).get(this.#circleId)) void tellBySheet(loadCircle(this.#circleId));
    const answer = await tellBySheet(loadElection(this.#circleId));
    this.emitIfNotClosed({ hasFailed: 'failure' in answer });
  };

  readonly openVote = () => void openPage('DirectorVote', { circleId: this.#circleId });

  readonly openCandidateProfile = (userId: Id) => void openUserProfile(userId);

  readonly openElectionsInfo = () => void openPage('ElectionsInfo');
}
