import type { Id } from '../../../../core/paging';
import { checkAfterLostResponse } from '../../../../core/graphql/lostResponses';
import { success } from '../../../../core/result';
import { UserStore } from '../../../../core/session/UserStore';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { locate } from '../../../../dependency_injection/locator';
import { deleteChatMessage } from '../../data/messagesRepository';
import { findListedMessages } from '../chat_lists/findListedMessages';
import type { ChatMessageDraft } from '../chatMessage';
import { ChatStore } from '../ChatStore';
import { trackMessageSent } from '../trackChatEvents';
import { ChatsInFront } from '../unread/ChatsInFront';
import { ChatOutbox } from './ChatOutbox';
import { ChatDraftStorage } from './ChatDraftStorage';
import { buildMessageRows, type ChatMessageListItem } from './messageRows';
import { ownMessageChanges } from './ownMessageChanges';
import { ReactionTaps } from './ReactionTaps';
import { ReadMark } from './ReadMark';
import { StoredMessages } from './StoredMessages';

interface ChatMessagesState {
  /** In screen order: newest last. Before the first load, these are the messages that a chat list already had. */
  readonly rows: readonly ChatMessageListItem[];
  readonly hasOlder: boolean;
  readonly needsRetry: boolean;
  /** Increases with each message that the user sends here. */
  readonly sendCount: number;
  readonly hasUnsentMessages: boolean;
}

/**
 * The messages of one chat, shared by all pages that show it. After these pages close, it continues sending. Unsent
 * messages and the draft are kept, also across app restarts. Get it from `OpenedChats`.
 */
export class ChatMessagesService {
  readonly state = new ObservableStore<ChatMessagesState>({
    rows: [],
    hasOlder: true,
    needsRetry: false,
    sendCount: 0,
    hasUnsentMessages: false,
  });
  readonly wasRemoved: ObservableStore<boolean>;
  readonly draft: ObservableStore<ChatMessageDraft>;
  /** Counts how often the draft was sent. Unlike `sendCount`, leaves out documents and resent messages. */
  draftSendCount = 0;
  readonly #chatId: Id;
  readonly #chats = locate(ChatStore);
  readonly #storedMessages: StoredMessages;
  readonly #outbox: ChatOutbox;
  readonly #reactions: ReactionTaps;
  readonly #readMark: ReadMark;
  #openPageCount = 0;
  #unsubscribe = () => {};

  constructor(chatId: Id) {
    const publish = () => this.#publish();
    const storage = new ChatDraftStorage(chatId);
    this.#chatId = chatId;
    this.#storedMessages = new StoredMessages(chatId, findListedMessages(chatId), () => {
      this.#outbox.matchCopies();
      publish();
      this.#readMark.update();
    });
    this.wasRemoved = this.#storedMessages.wasRemoved;
    this.#outbox = new ChatOutbox(chatId, this.#storedMessages, storage, publish);
    this.#reactions = new ReactionTaps(this.#storedMessages, publish);
    this.#readMark = new ReadMark(chatId, this.#storedMessages);
    this.draft = storage.openDraft();
    publish();
  }

  /** Keeps the messages up to date until the returned function is called, when the page closes. */
  open() {
    this.#openPageCount += 1;
    if (this.#openPageCount === 1) this.#unsubscribe = this.#storedMessages.keepUpdated();
    return () => {
      this.#openPageCount -= 1;
      if (this.#openPageCount === 0) this.#unsubscribe();
    };
  }

  /** Resolves with the result of loading the newest messages when the chat was opened. */
  waitForFirstLoad = () => this.#storedMessages.waitForFirstLoad();

  /** Marks the chat as read while it is in front. Returns a function to call when it closes or gets covered. */
  markReadWhileInFront() {
    const hide = locate(ChatsInFront).show(this.#chatId);
    this.#readMark.update();
    return hide;
  }

  loadOlder = () => this.#storedMessages.loadOlder();

  /** Shows the message at once, and queues it for sending. */
  send(draft: ChatMessageDraft) {
    trackMessageSent(this.#chat);
    return this.#outbox.send(draft);
  }

  /** Shares a post from another page. */
  share = (draft: ChatMessageDraft) => this.#outbox.share(draft);

  /** Retries a message that could not be sent. */
  resend = (row: ChatMessageListItem) => this.#outbox.resend(row.key);

  /** Deletes a stored message for all members, or discards an unsent one. */
  async delete({ key, message }: ChatMessageListItem) {
    if (!message.id) {
      this.#outbox.discard(key);
      return success(undefined);
    }
    const result = await checkAfterLostResponse(deleteChatMessage(message.id), async () => {
      const reload = await this.#storedMessages.catchUp();
      return 'value' in reload && !this.#storedMessages.findMessage(message.id) ? reload : undefined;
    });
    if ('value' in result) {
      this.#storedMessages.apply({ type: 'message.deleted', messageId: message.id });
      ownMessageChanges.report();
    }
    return result;
  }

  /** Adds the user's reaction, replacing a different one, or removes it if already given. */
  react({ message }: ChatMessageListItem, reaction: string) {
    trackMessageSent(this.#chat, reaction);
    return this.#reactions.tap(message.id, reaction);
  }

  get #chat() {
    return this.#chats.get(this.#chatId)!;
  }

  #publish() {
    const unsentMessages = this.#outbox.messages;
    const messages = [
      ...unsentMessages,
      ...this.#storedMessages.items.map(this.#reactions.withPendingReaction),
    ];
    this.state.publish({
      hasOlder: this.#storedMessages.hasOlder,
      needsRetry: this.#storedMessages.needsRetry,
      sendCount: this.#outbox.sendCount,
      hasUnsentMessages: unsentMessages.some(({ status }) => status === 'notSent'),
      rows: buildMessageRows(messages, {
        keyOf: (message) => this.#outbox.keyOf(message),
        myId: locate(UserStore).value.user.id,
        inGroupConversation: this.#chat.chatType !== 'SINGLE',
      }),
    });
  }
}
