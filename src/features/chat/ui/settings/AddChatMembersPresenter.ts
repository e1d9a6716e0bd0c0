import { withFailureToast } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import type { Person } from '../../../../core/session/person';
import { SearchedList } from '../../../../core/lists/SearchedList';
import { Presenter } from '../../../../core/state/Presenter';
import { searchOthers } from '../../../profiles/domain/searchUsers';
import { addUserToChat } from '../../domain/groupMembers';

interface AddChatMembersViewModel {
  readonly addedIds: readonly Id[];
  /** The users who are being added. */
  readonly pendingIds: readonly Id[];
}

/** Finds users and adds them to an existing group. */
export class AddChatMembersPresenter extends Presenter<AddChatMembersViewModel> {
  readonly userSearch = new SearchedList(searchOthers);
  readonly #chatId: Id;

  constructor(chatId: Id) {
    super({ addedIds: [], pendingIds: [] });
    this.#chatId = chatId;
  }

  override start() {
    void this.userSearch.loadNextPage();
  }

  /** Several users can be added at the same time. */
  readonly add = async ({ id }: Person) => {
    if (this.viewModel.pendingIds.includes(id)) return;
    this.emitIfNotClosed({ pendingIds: [...this.viewModel.pendingIds, id] });
    const result = await withFailureToast(addUserToChat(this.#chatId, id));
    const { addedIds, pendingIds } = this.viewModel;
    this.emitIfNotClosed({
      addedIds: 'value' in result ? [...addedIds, id] : addedIds,
      pendingIds: pendingIds.filter((pendingId) => pendingId !== id),
    });
  };
}
