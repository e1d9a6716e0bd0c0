import { Debouncer } from '../../../../core/Debouncer';
import { showFailureSheet } from '../../../../core/overlays/overlays';
import { withFailureToast } from '../../../../core/overlays/withFailureMessage';
import { firstPage, type Id } from '../../../../core/paging';
import { successOrNull } from '../../../../core/result';
import type { Person } from '../../../../core/session/person';
import { Presenter } from '../../../../core/state/Presenter';
import { displayableJoinFailure } from '../../../circles/domain/displayableJoinFailure';
import { joinCircle } from '../../../circles/domain/joinCircle';
import { searchCircles } from '../../../circles/domain/loadCircles';
import { openCircleDetails } from '../../../circles/domain/openCircleDetails';
import { followUser } from '../../../profiles/domain/followUser';
import { searchUsers } from '../../../profiles/domain/searchUsers';

interface DiscoverSearchViewModel {
  readonly text: string;
  readonly status: 'pending' | 'loaded' | 'failed';
  readonly circleIds: readonly Id[];
  readonly users: readonly Person[];
}

const maxCircles = 5;
const maxUsers = 50;

export class DiscoverSearchPresenter extends Presenter<DiscoverSearchViewModel> {
  readonly #searchDebouncer = new Debouncer();

  constructor() {
    super({ text: '', status: 'loaded', circleIds: [], users: [] });
  }

  override start() {
    this.onClose(() => this.#searchDebouncer.cancel());
  }

  readonly search = (text: string) => {
    if (text === this.viewModel.text) return;
    this.emitIfNotClosed({ text, status: 'pending' });
    if (text === '') this.#searchDebouncer.cancel();
    else this.#searchDebouncer.debounceAction(() => void this.#runSearch(text));
  };

  readonly retry = () => {
    this.emitIfNotClosed({ status: 'pending' });
    void this.#runSearch(this.viewModel.text);
  };

  readonly openCircle = (circleId: Id) => void openCircleDetails(circleId);
  readonly joinCircle = (circleId: Id) => void withFailureToast(joinCircle(circleId), displayableJoinFailure);
  readonly follow = (userId: Id, shouldFollow: boolean) =>
    void withFailureToast(followUser(userId, shouldFollow));

  async #runSearch(text: string) {
    const results = await Promise.all([
      searchCircles(text, firstPage(maxCircles)),
      searchUsers(text, firstPage(maxUsers)),
    ]);
    // Ignore a stale response: the search text has changed.
    if (this.isClosed || text !== this.viewModel.text) return;
    const hasFailed = results.some((result) => 'failure' in result);
    const circleIds = successOrNull(results[0])?.items ?? [];
    const users = successOrNull(results[1])?.items ?? [];
    this.emitIfNotClosed({ status: hasFailed ? 'failed' : 'loaded', circleIds, users });
    // Without any results, the page itself shows the error.
    if (hasFailed && circleIds.length + users.length > 0) void showFailureSheet();
  }
}
