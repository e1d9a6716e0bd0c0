import { tellByToast } from '../../../../core/overlays/tellFailure';
import type { Id } from '../../../../core/paging';
import type { Person } from '../../../../core/session/person';
import { SearchedList } from '../../../../core/lists/SearchedList';
import { Presenter } from '../../../../core/state/Presenter';
import { searchOthers } from '../../../profiles/domain/searchUsers';
import { addUserToChat } from '../../domain/groupMembers';
import { loadChat } from '../../domain/loadChat';

/** Finds people for a group that is there already. */
export class AddChatMembersPresenter extends Presenter<object> {
  readonly found = new SearchedList(searchOthers);
  readonly #chatId: Id;
  #isAdding = false;

  constructor(chatId: Id) {
    super({});
    this.#chatId = chatId;
  }

  override start() {
    // Others may have added somebody meanwhile.
    void loadChat(this.#chatId);
    void this.found.loadNextPage();
  }

  readonly add = async (user: Person) => {
    if (this.#isAdding) return;
    this.#isAdding = true;
    await tellByToast(addUserToChat(this.#chatId, user));
    this.#isAdding = false;
  };
}
