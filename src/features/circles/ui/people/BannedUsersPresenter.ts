import { openPage } from '../../../../core/navigation/navigation';
import { waitOutDoubleTap } from '../../../../core/waitOutDoubleTap';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { notLoadedYet, PagedLoader, type PagedState } from '../../../../core/lists/PagedLoader';
import type { Id } from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import { loadBannedMembers, unbanUser, type BannedMember } from '../../domain/banning';

export class BannedUsersPresenter extends Presenter<{ readonly members: PagedState<BannedMember> }> {
  readonly #circleId: Id;
  readonly #loader = new PagedLoader({
    read: () => this.viewModel.members,
    write: (members) => this.emitIfNotClosed({ members }),
    fetch: (cursor) => loadBannedMembers(this.#circleId, cursor),
    idOf: ({ person }) => person.id,
  });

  constructor(circleId: Id) {
    super({ members: notLoadedYet });
    this.#circleId = circleId;
  }

  readonly loadMore = () => withFailureSheet(this.#loader.loadNextPage());

  readonly openBanUserSearch = async () => {
    await openPage('BanUser', { circleId: this.#circleId });
    if (!this.isClosed) void withFailureSheet(this.#loader.refresh());
  };

  readonly unban = async ({ person }: BannedMember) => {
    if ('failure' in (await waitOutDoubleTap(withFailureSheet(unbanUser(this.#circleId, person))))) return;
    const { members } = this.viewModel;
    const items = members.list.items.filter((member) => member.person.id !== person.id);
    this.emitIfNotClosed({ members: { ...members, list: { ...members.list, items } } });
  };
}
