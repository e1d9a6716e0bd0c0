import type { Id } from '../../../../core/paging';
import { DraftTexts } from '../../../../core/session/DraftTexts';
import { Presenter } from '../../../../core/state/Presenter';
import { showFailureToast } from '../../../../core/overlays/showFailureToast';
import { locate } from '../../../../dependency_injection/locator';
import { retainChats, createRecommendedChatList } from '../../../chat/domain/sharingPosts';
import type { Post } from '../../domain/post';
import { sendPostToChat } from '../../domain/sendPostToChat';
import { sharePostLink, type ShareTarget } from '../../domain/sharePostLink';
import { contactsForPost } from './contactsForPost';

interface PostShareSheetViewModel {
  /** Sent together with the post. */
  readonly message: string;
  readonly search: string;
  readonly sentTo: readonly Id[];
  /** The link was copied to the clipboard. */
  readonly isCopied: boolean;
}

export class PostShareSheetPresenter extends Presenter<PostShareSheetViewModel> {
  readonly chats;
  readonly contacts;
  readonly #post: Post;
  readonly #texts = locate(DraftTexts);
  readonly #draftKey: string;
  /** The messages that are in flight or have failed, by chat id. */
  readonly #unconfirmedMessages = new Map<Id, string>();

  constructor(post: Post) {
    const draftKey = `words to a shared post ${post.id}`;
    super({ message: locate(DraftTexts).get(draftKey), search: '', sentTo: [], isCopied: false });
    this.#draftKey = draftKey;
    this.#post = post;
    this.chats = createRecommendedChatList(post.id);
    this.contacts = contactsForPost(post.id, { shouldUploadContacts: false });
  }

  override start() {
    void this.chats.loadNextPage();
    void this.contacts.checkAccess();
    this.onClose(retainChats(() => this.chats.state.value.list.items));
    this.onClose(this.chats.cancelPendingSearch);
    this.onClose(this.contacts.list.cancelPendingSearch);
  }

  readonly setMessage = (message: string) => {
    this.#texts.save(this.#draftKey, message);
    this.emitIfNotClosed({ message });
  };

  readonly search = (search: string) => {
    this.emitIfNotClosed({ search });
    this.chats.search(search);
    this.contacts.list.search(search);
  };

  /** Shows the chat as "sent" at once. If the request fails, the user can send the post again. */
  readonly sendPostToChat = async (chatId: Id) => {
    const { message, sentTo } = this.viewModel;
    if (sentTo.includes(chatId)) return;
    this.emitIfNotClosed({ sentTo: [...sentTo, chatId] });
    this.#unconfirmedMessages.set(chatId, message);
    const result = await sendPostToChat(this.#post, chatId, message);
    if ('failure' in result) {
      // The sheet is closed, so its row can't show the failure.
      if (this.isClosed) void showFailureToast();
      return this.emitIfNotClosed({ sentTo: this.viewModel.sentTo.filter((id) => id !== chatId) });
    }
    this.#unconfirmedMessages.delete(chatId);
    // Keep the message if the user has changed it, or if another chat still needs it.
    if (
      this.#texts.get(this.#draftKey) === message &&
      ![...this.#unconfirmedMessages.values()].includes(message)
    )
      this.#texts.save(this.#draftKey, '');
  };

  readonly sharePostToApp = async (target: ShareTarget) => {
    const result = await sharePostLink(this.#post, target);
    if (result === 'copied') this.emitIfNotClosed({ isCopied: true });
    if (result === 'failed') void showFailureToast();
  };
}
