import { logTap } from '../../../core/analytics/events';
import { copyToClipboard } from '../../../core/device/clipboard';
import type { OperationFailure } from '../../../core/failure';
import type { PickedMedia } from '../../../core/files/PickedFile';
import { removeInvalidFiles } from '../../../core/files/removeInvalidFiles';
import { isOutcomeUnknown } from '../../../core/graphql/GraphQLFailure';
import { confirmAndRun, askToConfirm } from '../../../core/overlays/askToConfirm';
import { showFailureSheet } from '../../../core/overlays/overlays';
import { showToast } from '../../../core/overlays/showToast';
import { showNotImplemented } from '../../../core/overlays/showNotImplemented';
import type { Result } from '../../../core/result';
import type { Id } from '../../../core/paging';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { strings } from '../../../localization/strings';
import { requestSavingAccess } from '../../media/ui/shared/pickFromGallery';
import { banUser } from '../../circles/domain/banning';
import { openReport } from '../../reports/domain/openReport';
import { attachmentOf } from '../domain/attachMedia';
import type { Chat } from '../domain/chat';
import type { MessageAction } from '../domain/chatRights';
import { removeSentInput, emptyDraft, isDocument, isDraftEmpty } from '../domain/chatMessage';
import { ChatStore } from '../domain/ChatStore';
import {
  displayableChatFailure,
  displayableSendFailure,
  type MessageContent,
} from '../domain/displayableChatFailure';
import { loadChat, refreshChat } from '../domain/loadChat';
import type { ChatMessagesService } from '../domain/open_chat/ChatMessagesService';
import type { ChatMessageListItem } from '../domain/open_chat/messageRows';
import { OpenedChats } from '../domain/open_chat/OpenedChats';
import { saveAttachments } from '../domain/saveAttachments';
import { trackChatOpened, type ChatOrigin } from '../domain/trackChatEvents';
import { AttachmentPanelState } from './composer/AttachmentPanelState';
import { openChatSettings } from './settings/openChatSettings';

interface ChatViewModel {
  /** False until the chat has loaded, such as after opening a link. */
  readonly isOpen: boolean;
}

/** The actions on the page of a chat. Its messages and the draft are in `messages`, which outlives the page. */
export class ChatPresenter extends Presenter<ChatViewModel> {
  readonly #chatId: Id;
  readonly #origin: ChatOrigin | undefined;
  readonly #closePage: () => void;
  #messages: ChatMessagesService | undefined;
  #settings: Promise<unknown> | undefined;
  readonly attachmentPanel = new AttachmentPanelState(
    () => this.messages.draft,
    (documents) => this.#sendDocuments(documents),
  );

  constructor(chatId: Id, origin: ChatOrigin | undefined, closePage: () => void) {
    super({ isOpen: locate(ChatStore).get(chatId) !== undefined });
    this.#chatId = chatId;
    this.#origin = origin;
    this.#closePage = closePage;
  }

  /** Available only if `isOpen`. */
  get messages(): ChatMessagesService {
    this.#messages ??= locate(OpenedChats).messagesOf(this.#chatId);
    return this.#messages;
  }

  get #chat(): Chat {
    return locate(ChatStore).get(this.#chatId)!;
  }

  override start() {
    if (!this.viewModel.isOpen) return void this.#load();
    this.#open();
    void this.#load(refreshChat);
  }

  readonly send = async () => {
    logTap('chat_send_button');
    const { draft } = this.messages;
    const draftAtTap = draft.value;
    if (!(await this.attachmentPanel.picker.waitForAttachments(() => this.messages.draftSendCount))) return;
    const message = { ...draftAtTap, attachments: draft.value.attachments };
    const remainingDraft = removeSentInput(message, draft.value);
    if (isDraftEmpty(message)) return draft.change({ text: remainingDraft.text });
    draft.publish(remainingDraft);
    this.messages.draftSendCount += 1;
    this.attachmentPanel.close();
    void this.#showSendFailure(this.messages.send(message), message);
  };

  readonly openSettings = async () => {
    this.#settings = openChatSettings(this.#chat);
    if (await this.#settings) this.#closePage();
  };

  /**
   * Call this when the user seems to have been removed: reloads the chat, which shows the reason. If the chat's
   * settings are open, waits until they close, as the user may be leaving the chat there.
   */
  readonly reportRemoval = async () => {
    await this.#settings;
    await this.#load();
  };

  readonly like = (item: ChatMessageListItem) => {
    logTap('chat_message_like_double_tap');
    this.#react(item, '❤️');
  };

  readonly react = (item: ChatMessageListItem, reaction: string) => {
    logTap('chat_message_react_tap');
    this.#react(item, reaction);
  };

  #react(item: ChatMessageListItem, reaction: string) {
    if (item.message.id) void this.#showFailure(this.messages.react(item, reaction));
  }

  /** Runs an action from a message's menu. Returns false if the user cancels it. */
  readonly runMenuAction = async (item: ChatMessageListItem, action: MessageAction, label: string) => {
    logTap('chat_message_menu_tap', label);
    const { deleteMessageTitle, deleteMessageConfirm } = strings();
    const dialogTexts = { confirmLabel: deleteMessageTitle, text: deleteMessageConfirm };
    if (action === 'delete' && !(await askToConfirm(dialogTexts))) return false;
    if (action === 'ban') return this.#ban(item);
    void this[action](item);
    return true;
  };

  async #ban({ message: { author } }: ChatMessageListItem) {
    const { yesBan, banUserConfirm, banUserAction } = strings();
    const ban = () => banUser(this.#chat.circleId, author);
    return Boolean(
      await confirmAndRun({ confirmLabel: yesBan, title: banUserAction, text: banUserConfirm, act: ban }),
    );
  }

  readonly reply = ({ message }: ChatMessageListItem) => {
    this.messages.draft.change({ repliedTo: message });
  };

  readonly copy = async ({ message }: ChatMessageListItem) => {
    if (!(await copyToClipboard(message.content))) return void showFailureSheet();
    void showToast({ icon: '📋', text: strings().messageCopiedToClipboard });
  };

  /** Sends each document as its own message. Queues all at once, so that none is lost if the app closes early. */
  #sendDocuments(documents: readonly PickedMedia[]) {
    for (const document of removeInvalidFiles(documents)) {
      const draft = { ...emptyDraft, attachments: [attachmentOf(document)] };
      void this.#showSendFailure(this.messages.send(draft), draft);
    }
  }

  readonly save = async ({ message }: ChatMessageListItem) => {
    if (!(await requestSavingAccess())) return;
    const media = message.attachments.filter((attachment) => !isDocument(attachment));
    const { savingAttachments, attachmentsSaved } = strings();
    const saving = saveAttachments(media, message.author.username);
    void showToast({ text: savingAttachments(media.length), loading: true }, saving);
    if (!(await saving)) return;
    void showToast({ icon: '🎉', text: attachmentsSaved(media.length) });
  };

  readonly delete = (item: ChatMessageListItem) => void this.#showFailure(this.messages.delete(item));
  readonly deleteMultiple = () => void showNotImplemented();
  readonly resend = (item: ChatMessageListItem) => {
    const { content: text, attachments } = item.message;
    void this.#showSendFailure(this.messages.resend(item), { text, attachments });
  };

  readonly report = ({ message }: ChatMessageListItem) =>
    void openReport({
      entityType: 'MESSAGE',
      entityId: message.id,
      circleId: this.#chat.circleId,
      contentAuthorId: message.author.id,
    });

  /**
   * Shows an error if an action fails. If the user was removed from the chat, the error says so, as retrying wouldn't
   * help. The page stays open, so that they can still see what they wrote.
   */
  #showFailure = async (
    request: Promise<Result<OperationFailure, unknown>>,
    describe = displayableChatFailure,
  ) => {
    const result = await request;
    if ('value' in result) return;
    let { failure } = result;
    if (!isOutcomeUnknown(failure)) {
      const chat = await loadChat(this.#chatId);
      if ('failure' in chat && chat.failure.type === 'forbiddenAccess') ({ failure } = chat);
    }
    void showFailureSheet(describe(failure));
  };

  #showSendFailure = (sending: Promise<Result<OperationFailure, unknown>>, message: MessageContent) =>
    this.#showFailure(sending, (failure) => displayableSendFailure(failure, this.#chatId, message));

  #open() {
    if (this.#origin) trackChatOpened(this.#chat, this.#origin);
    this.onClose(this.messages.open());
    void this.#loadNewest();
    this.emitIfNotClosed({ isOpen: true });
  }

  /**
   * Reloads the chat. If access is denied, or the chat has never been loaded, shows the error and closes the page,
   * unless there is an unsent draft.
   */
  async #load(load = loadChat) {
    const result = await load(this.#chatId);
    if (this.isClosed) return;
    const { isOpen } = this.viewModel;
    if ('value' in result) {
      if (!isOpen) this.#open();
      return;
    }
    const mustClose = !isOpen || result.failure.type === 'forbiddenAccess';
    // In a group, the director's actions depend on the loaded members. Other chats work without this load.
    if (!mustClose && this.#chat.chatType !== 'GROUP') return;
    await showFailureSheet(displayableChatFailure(result.failure));
    const isWriting = isOpen && !isDraftEmpty(this.messages.draft.value);
    if (mustClose && !isWriting) this.#closePage();
  }

  async #loadNewest() {
    const result = await this.messages.waitForFirstLoad();
    if ('failure' in result && !this.isClosed) void showFailureSheet(displayableChatFailure(result.failure));
  }
}
