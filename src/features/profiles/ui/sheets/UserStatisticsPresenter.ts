import { closeSheets } from '../../../../core/overlays/overlays';
import { withFailureSheet, withFailureToast } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { successOrNull } from '../../../../core/result';
import { UserStore } from '../../../../core/session/UserStore';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { commentVibe, postVibe } from '../../domain/contentStats';
import { getContentCounters, getUserStats, loadUser } from '../../domain/loadUser';
import { openFollowers } from '../../domain/openFollowers';
import { getFollowableUser } from '../../domain/PeopleStore';

interface UserStatisticsViewModel {
  /** Undefined while loading, null if loading failed. */
  readonly following: number | null | undefined;
  readonly vibe: number | null | undefined;
}

export class UserStatisticsPresenter extends Presenter<UserStatisticsViewModel> {
  readonly #userId: Id;
  readonly #closeSheet: () => void;

  constructor(userId: Id, closeSheet: () => void) {
    super({ following: undefined, vibe: undefined });
    this.#userId = userId;
    this.#closeSheet = closeSheet;
  }

  override start() {
    void this.#loadPerson();
    void this.#loadFollowing();
    void this.#loadVibe();
  }

  readonly openFollowers = async () => {
    await closeSheets();
    void openFollowers(this.#userId);
  };

  async #loadPerson() {
    const isMe = this.#userId === locate(UserStore).value.user.id;
    await (isMe ? withFailureSheet : withFailureToast)(loadUser(this.#userId));
    // Without the user, the sheet has nothing to show.
    if (!getFollowableUser(this.#userId)) this.#closeSheet();
  }

  async #loadFollowing() {
    const counts = successOrNull(await getUserStats(this.#userId));
    this.emitIfNotClosed({ following: counts && counts.following });
  }

  async #loadVibe() {
    const counters = successOrNull(await getContentCounters(this.#userId));
    this.emitIfNotClosed({ vibe: counters && postVibe(counters) + commentVibe(counters) });
  }
}
