import { openPage } from '../../../../core/navigation/navigation';
import { outlastDoubleTap } from '../../../../core/outlastDoubleTap';
import { tellBySheet } from '../../../../core/overlays/tellFailure';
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
    super({ members: notLoadedYet() });
    this.#circleId = circleId;
  }

  readonly loadMore = () => tellBySheet(this.#loader.loadNextPage());

  readonly openBanUserSearch = async () => {
    await openPage('BanUser', { circleId: this.#circleId });
    if (!this.isClosed) void tellBySheet(this.#loader.refresh());
  };

  readonly unban = async ({ person }: BannedMember) => {
    if ('failure' in (await outlastDoubleTap(tellBySheet(unbanUser(this.#circleId, person))))) return;
    const { members } = this.viewModel;
    const items = members.list.items.filter((member) => member.person.id !== person.id);
    this.emitIfNotClosed({ members: { ...members, list: { ...members.list, items } } });
  };
}
