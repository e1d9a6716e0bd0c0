import { withFailureToast } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import type { Person } from '../../../../core/session/person';
import { SearchedList } from '../../../../core/lists/SearchedList';
import { Presenter } from '../../../../core/state/Presenter';
import { searchOthers } from '../../../profiles/domain/searchUsers';
import { addUserToChat } from '../../domain/groupMembers';

/** Finds users and adds them to an existing group. */
export class AddChatMembersPresenter extends Presenter<{ readonly addedIds: readonly Id[] }> {
  readonly userSearch = new SearchedList(searchOthers);
  readonly #chatId: Id;
  readonly #idsInFlight = new Set<Id>();

  constructor(chatId: Id) {
    super({ addedIds: [] });
    this.#chatId = chatId;
  }

  override start() {
    void this.userSearch.loadNextPage();
  }

  /** Several users can be added at the same time. */
  readonly add = async ({ id }: Person) => {
    if (this.#idsInFlight.has(id)) return;
    this.#idsInFlight.add(id);
    const result = await withFailureToast(addUserToChat(this.#chatId, id));
    this.#idsInFlight.delete(id);
    if ('value' in result) this.emitIfNotClosed({ addedIds: [...this.viewModel.addedIds, id] });
  };
}
