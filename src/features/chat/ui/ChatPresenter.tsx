import { OmbrelToastPill } from 'ombrel_ui_components/src/signs/OmbrelToastPill';
import { logTap } from '../../../core/analytics/events';
import { copyToClipboard } from '../../../core/device/clipboard';
import { pickImages } from '../../../core/device/imagePicker';
import type { OperationFailure } from '../../../core/failure';
import { leaveOutTooBig } from '../../../core/files/leaveOutTooBig';
import { showFailureSheet, showOverlayToast } from '../../../core/overlays/overlays';
import { showNotImplemented } from '../../../core/overlays/showNotImplemented';
import { tellBySheet } from '../../../core/overlays/tellFailure';
import type { Result } from '../../../core/result';
import type { PublicUser } from '../../../core/session/publicUser';
import { UserStore } from '../../../core/session/UserStore';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { strings } from '../../../localization/strings';
import { attachPictures } from '../domain/attachPictures';
import type { Chat } from '../domain/chat';
import { findPartner, loadAllChatMembers, loadDirectChatPartner } from '../domain/chatMembers';
import { emptyDraft, isDraftEmpty, type ChatRole } from '../domain/chatMessage';
import { displayableChatFailure } from '../domain/displayableChatFailure';
import type { ChatMessagesService } from '../domain/open_chat/ChatMessagesService';
import type { ChatMessageListItem } from '../domain/open_chat/messageRows';
import { OpenedChats } from '../domain/open_chat/OpenedChats';
import { trackMessageSent } from '../domain/trackChatEvents';

const mostAtOnce = 10;

interface ChatViewModel {
  /** The signed-in user's role in a group. */
  readonly myRole: ChatRole;
  /** The other one of a direct chat, once known. */
  readonly partner: PublicUser | undefined;
}

/** What can be done in an open chat. Its messages, and the one being written, live on in `messages`. */
export class ChatPresenter extends Presenter<ChatViewModel> {
  readonly messages: ChatMessagesService;
  readonly #chat: Chat;

  constructor(chat: Chat) {
    super({ myRole: 'NONE', partner: findPartner(chat.participants) });
    this.#chat = chat;
    this.messages = locate(OpenedChats).messagesOf(chat);
  }

  override start() {
    this.untilClosed(this.messages.open());
    void this.#loadNewest();
    if (this.#chat.chatType === 'GROUP') void this.#loadMyRole();
    if (this.#chat.chatType === 'SINGLE') void this.#loadPartner();
  }

  readonly send = () => {
    logTap('chat_send_button');
    const { draft } = this.messages;
    const written = draft.value;
    if (isDraftEmpty(written)) {
      draft.publish({ ...written, text: '' });
      return;
    }
    trackMessageSent(this.#chat);
    draft.publish(emptyDraft);
    void this.#tell(this.messages.send(written));
  };

  readonly like = (item: ChatMessageListItem) => {
    logTap('chat_message_like_double_tap');
    this.react(item, '❤️');
  };

  readonly react = (item: ChatMessageListItem, reaction: string) => {
    if (!item.message.id) return;
    trackMessageSent(this.#chat, reaction);
    void this.#tell(this.messages.react(item, reaction));
  };

  readonly reply = ({ message }: ChatMessageListItem) => {
    const { draft } = this.messages;
    draft.publish({ ...draft.value, repliedTo: message });
  };

  readonly copy = async ({ message }: ChatMessageListItem) => {
    if (!(await copyToClipboard(message.content))) return void showFailureSheet();
    void showOverlayToast(<OmbrelToastPill icon="📋" text={strings().messageCopiedToClipboard} />);
  };

  /** The paper clip: pictures from the device join what is being written. */
  readonly attach = async (isAllowed: boolean) => {
    logTap('chat_attachment_button');
    if (!isAllowed) {
      const { addingAttachmentRestricted: title, noPermissionToAddAttachments: message } = strings();
      return void showFailureSheet({ title, message });
    }
    attachPictures(this.messages.draft, leaveOutTooBig(await pickImages(mostAtOnce)));
  };

  readonly delete = (item: ChatMessageListItem) => void this.#tell(this.messages.delete(item));
  readonly deleteMultiple = () => void showNotImplemented();
  readonly resend = (item: ChatMessageListItem) => void this.#tell(this.messages.resend(item));

  #tell = (outcome: Promise<Result<OperationFailure, unknown>>) =>
    tellBySheet(outcome, displayableChatFailure);

  async #loadNewest() {
    const newest = await this.messages.firstLoad();
    if ('failure' in newest && !this.isClosed) void showFailureSheet(displayableChatFailure(newest.failure));
  }

  async #loadPartner() {
    const partner = await loadDirectChatPartner(this.#chat.id);
    if ('value' in partner) this.emitIfNotClosed({ partner: partner.value });
  }

  async #loadMyRole() {
    const members = await loadAllChatMembers(this.#chat);
    if (this.isClosed) return;
    if ('failure' in members) return void showFailureSheet(displayableChatFailure(members.failure));
    const myId = locate(UserStore).value.user.id;
    const me = members.value.find(({ userId }) => userId === myId);
    if (me) this.emitIfNotClosed({ myRole: me.role });
  }
}
