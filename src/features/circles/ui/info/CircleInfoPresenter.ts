import { notLoadedYet, PagedLoader, type PagedState } from '../../../../core/lists/PagedLoader';
import { withFailureSheet, withFailureToast } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { followUser } from '../../../profiles/domain/followUser';
import { PeopleStore } from '../../../profiles/domain/PeopleStore';
import { loadMembers, type CircleMember } from '../../domain/loadMembers';

export type CircleInfoTab = 'rules' | 'members';

interface CircleInfoViewModel {
  readonly selectedTab: CircleInfoTab;
  readonly members: PagedState<CircleMember>;
}

export class CircleInfoPresenter extends Presenter<CircleInfoViewModel> {
  readonly #circleId: Id;
  readonly #members = new PagedLoader({
    read: () => this.viewModel.members,
    write: (members) => this.emitIfNotClosed({ members }),
    fetch: (cursor) => loadMembers(this.#circleId, cursor),
    idOf: ({ userId }) => userId,
  });

  constructor(circleId: Id, selectedTab: CircleInfoTab = 'rules') {
    super({ selectedTab, members: notLoadedYet });
    this.#circleId = circleId;
  }

  override start() {
    this.onClose(locate(PeopleStore).retain(() => this.#items.map(({ userId }) => userId)));
  }

  readonly openTab = (selectedTab: CircleInfoTab) => this.emitIfNotClosed({ selectedTab });

  readonly loadMoreMembers = () => withFailureSheet(this.#members.loadNextPage());

  readonly follow = (userId: Id, shouldFollow: boolean) =>
    void withFailureToast(followUser(userId, shouldFollow));

  /** Called after a member's roles have changed, which can also change the color of the name. */
  readonly refreshMembers = () => void (this.isClosed || this.#members.refresh());

  get #items() {
    return this.viewModel.members.list.items;
  }
}
