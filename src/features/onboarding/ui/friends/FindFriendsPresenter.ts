import { withFailureToast } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import type { Person } from '../../../../core/session/person';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { followUser } from '../../../profiles/domain/followUser';
import { loadSuggestedUsers } from '../../../profiles/domain/loadSuggestedUsers';
import { OnboardingCoordinator } from '../../domain/OnboardingCoordinator';
import { StepReport } from '../../domain/StepReport';

interface FindFriendsViewModel {
  readonly suggestions: readonly Person[];
  readonly isLoading: boolean;
}

export class FindFriendsPresenter extends Presenter<FindFriendsViewModel> {
  readonly #pendingIds = new Set<Id>();
  readonly #report = new StepReport('onboarding_find_friends');

  constructor() {
    super({ suggestions: [], isLoading: true });
  }

  override start() {
    void this.#load();
  }

  /** Ignores taps while a request for that user is in flight. */
  follow = async (userId: Id, shouldFollow: boolean) => {
    if (this.#pendingIds.has(userId)) return;
    this.#pendingIds.add(userId);
    await withFailureToast(followUser(userId, shouldFollow));
    this.#pendingIds.delete(userId);
  };

  goToNextStep = () => {
    this.#report.trackPageView();
    this.#report.trackCompletion('FindFriends Completed', {
      findFriendsCount: this.viewModel.suggestions.length,
    });
    void locate(OnboardingCoordinator).completeStep('findFriends');
  };

  async #load() {
    const result = await loadSuggestedUsers();
    // If this failed, the step is empty, and "Done" still continues.
    this.emitIfNotClosed({ isLoading: false, ...('value' in result && { suggestions: result.value.items }) });
  }
}
