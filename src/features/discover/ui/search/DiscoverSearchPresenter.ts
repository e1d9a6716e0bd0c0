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

const mostCircles = 5;
const mostUsers = 50;

export class DiscoverSearchPresenter extends Presenter<DiscoverSearchViewModel> {
  readonly #typing = new Debouncer();

  constructor() {
    super({ text: '', status: 'loaded', circleIds: [], users: [] });
  }

  override start() {
    this.onClose(() => this.#typing.cancel());
  }

  readonly search = (text: string) => {
    if (text === this.viewModel.text) return;
    this.emitIfNotClosed({ text, status: 'pending' });
    if (text === '') this.#typing.cancel();
    else this.#typing.debounceAction(() => void this.#find(text));
  };

  readonly searchAgain = () => {
    this.emitIfNotClosed({ status: 'pending' });
    void this.#find(this.viewModel.text);
  };

  readonly openCircle = (circleId: Id) => void openCircleDetails(circleId);
  readonly joinCircle = (circleId: Id) => void withFailureToast(joinCircle(circleId), displayableJoinFailure);
  readonly follow = (userId: Id, shouldFollow: boolean) =>
    void withFailureToast(followUser(userId, shouldFollow));

  async #find(text: string) {
    const answers = await Promise.all([
      searchCircles(text, firstPage(mostCircles)),
      searchUsers(text, firstPage(mostUsers)),
    ]);
    // Ignore a stale response: the search text has changed.
    if (this.isClosed || text !== this.viewModel.text) return;
    const hasFailed = answers.some((answer) => 'failure' in answer);
    const circleIds = successOrNull(answers[0])?.items ?? [];
    const users = successOrNull(answers[1])?.items ?? [];
    this.emitIfNotClosed({ status: hasFailed ? 'failed' : 'loaded', circleIds, users });
    // Without any results, the page itself shows the error.
    if (hasFailed && circleIds.length + users.length > 0) void showFailureSheet();
  }
}
