import { problemOf, type Problem } from '../../../core/graphql/problemOf';
import { openPage } from '../../../core/navigation/navigation';
import { showFailureSheet } from '../../../core/overlays/overlays';
import { tellBySheet } from '../../../core/overlays/tellFailure';
import type { Id } from '../../../core/paging';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { CircleStore } from '../../circles/domain/CircleStore';
import { displayableJoinFailure } from '../../circles/domain/displayableJoinFailure';
import { joinCircle } from '../../circles/domain/joinCircle';
import { loadCircle } from '../../circles/domain/loadCircles';
import { openUserProfile } from '../../profiles/domain/openUserProfile';
import { knownElection, loadElection } from '../domain/ElectionStore';

export class DirectorElectionPresenter extends Presenter<{ readonly problem?: Problem }> {
  readonly #circleId: Id;

  constructor(circleId: Id) {
    super({});
    this.#circleId = circleId;
  }

  /** Reads the standings also where the circle can't be read. Others vote while one is on the pages above. */
  readonly load = async () => {
    this.emitIfNotClosed({ problem: undefined });
    if (!locate(CircleStore).get(this.#circleId)) void loadCircle(this.#circleId);
    const answer = await loadElection(this.#circleId);
    if ('value' in answer) return;
    // Without standings the page itself says it.
    if (knownElection(this.#circleId)) void showFailureSheet();
    this.emitIfNotClosed({ problem: problemOf(answer.failure) });
  };

  /** Only members see how a private circle votes. */
  readonly join = async () => {
    const joined = await tellBySheet(joinCircle(this.#circleId), displayableJoinFailure);
    if ('value' in joined) await this.load();
  };

  readonly openVote = () => void openPage('DirectorVote', { circleId: this.#circleId });

  readonly openCandidateProfile = (userId: Id) => void openUserProfile(userId);

  readonly openElectionsInfo = () => void openPage('ElectionsInfo');
}
