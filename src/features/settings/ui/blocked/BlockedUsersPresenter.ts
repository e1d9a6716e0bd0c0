import { logTap } from '../../../../core/analytics/events';
import { waitOutDoubleTap } from '../../../../core/waitOutDoubleTap';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { notLoadedYet, PagedLoader, type PagedState } from '../../../../core/lists/PagedLoader';
import type { Id } from '../../../../core/paging';
import type { Person } from '../../../../core/session/person';
import { Presenter } from '../../../../core/state/Presenter';
import { blockUser } from '../../../profiles/domain/blockUser';
import { loadBlockedUsers } from '../../domain/loadBlockedUsers';

export class BlockedUsersPresenter extends Presenter<{ readonly users: PagedState<Person> }> {
  readonly #loader = new PagedLoader({
    read: () => this.viewModel.users,
    write: (users) => this.emitIfNotClosed({ users }),
    fetch: loadBlockedUsers,
  });

  constructor() {
    super({ users: notLoadedYet });
  }

  readonly loadMore = () => withFailureSheet(this.#loader.loadNextPage());

  /** An unblocked user stays in the list, and can be blocked again. */
  readonly block = async (userId: Id, shouldBlock: boolean) => {
    if ('failure' in (await waitOutDoubleTap(withFailureSheet(blockUser(userId, shouldBlock))))) return;
    logTap('settings_blocked_list_block_status_of', userId, String(shouldBlock));
  };
}
