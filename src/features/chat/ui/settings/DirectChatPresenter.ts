import { logTap } from '../../../../core/analytics/events';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { followStatusOf } from '../../../profiles/domain/followableUser';
import { loadUser } from '../../../profiles/domain/loadUser';
import { openUserProfile } from '../../../profiles/domain/openUserProfile';
import { getFollowableUser } from '../../../profiles/domain/PeopleStore';
import { PersonActionsPresenter } from '../../../profiles/ui/shared/PersonActionsPresenter';
import { loadChatSettings } from '../../domain/chatSettings';
import { ChatSheetPresenter } from './ChatSheetPresenter';

/** The actions on the settings sheet of a direct chat. */
export class DirectChatPresenter extends ChatSheetPresenter<{ readonly isLoading: boolean }> {
  readonly #userId: Id;
  readonly #personActions: PersonActionsPresenter;

  constructor(chatId: Id, userId: Id) {
    super(chatId, { isLoading: true });
    this.#userId = userId;
    this.#personActions = new PersonActionsPresenter(userId, 'chat');
  }

  override start() {
    void this.#load();
  }

  readonly openProfile = () => void openUserProfile(this.#userId);

  /** Follows, unfollows, unblocks or glitter bombs the other user. */
  readonly act = () => {
    const person = getFollowableUser(this.#userId);
    if (person && followStatusOf(person) === 'glitterbomb') logTap('chat_settings_glitterbomb_button');
    void this.#personActions.tapMainButton();
  };

  async #load() {
    await Promise.all([
      this.#userId && withFailureSheet(loadUser(this.#userId)),
      withFailureSheet(loadChatSettings(this.chatId)),
    ]);
    this.emitIfNotClosed({ isLoading: false });
  }
}
