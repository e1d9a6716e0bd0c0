import type { Id } from '../../../../core/paging';
import { checkAfterLostResponse } from '../../../../core/graphql/lostResponses';
import { success } from '../../../../core/result';
import { UserStore } from '../../../../core/session/UserStore';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { locate } from '../../../../dependency_injection/locator';
import { deleteChatMessage } from '../../data/messagesRepository';
import { listedMessages } from '../chat_lists/listedMessages';
import type { ChatMessageDraft } from '../chatMessage';
import { ChatStore } from '../ChatStore';
import { trackMessageSent } from '../trackChatEvents';
import { ChatsInFront } from '../unread/ChatsInFront';
import { ChatOutbox } from './ChatOutbox';
import { ChatDraftStorage } from './ChatDraftStorage';
import { buildMessageRows, type ChatMessageListItem } from './messageRows';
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
  readonly hasUnsent: boolean;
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
    hasUnsent: false,
  });
  readonly wasRemoved: ObservableStore<boolean>;
  readonly draft: ObservableStore<ChatMessageDraft>;
  /** Counts how often the draft was sent. Unlike `sendCount`, leaves out documents and resent messages. */
  draftSends = 0;
  readonly #chatId: Id;
  readonly #chats = locate(ChatStore);
  readonly #stored: StoredMessages;
  readonly #outbox: ChatOutbox;
  readonly #reactions: ReactionTaps;
  readonly #readMark: ReadMark;
  #pages = 0;
  #stopFollowing = () => {};

  constructor(chatId: Id) {
    const publish = () => this.#publish();
    const storage = new ChatDraftStorage(chatId);
    this.#chatId = chatId;
    this.#stored = new StoredMessages(chatId, listedMessages(chatId), () => {
      this.#outbox.matchCopies();
      publish();
      this.#readMark.update();
    });
    this.wasRemoved = this.#stored.wasRemoved;
    this.#outbox = new ChatOutbox(chatId, this.#stored, storage, publish);
    this.#reactions = new ReactionTaps(this.#stored, publish);
    this.#readMark = new ReadMark(chatId, this.#stored);
    this.draft = storage.openDraft();
    publish();
  }

  /** Keeps the messages up to date until the returned function is called, when the page closes. */
  open() {
    this.#pages += 1;
    if (this.#pages === 1) this.#stopFollowing = this.#stored.follow();
    return () => {
      this.#pages -= 1;
      if (this.#pages === 0) this.#stopFollowing();
    };
  }

  /** The result of loading the newest messages when the chat was opened. */
  firstLoad = () => this.#stored.firstLoad();

  /** Marks the chat as read while it is in front. Returns a function to call when it closes or gets covered. */
  markReadWhileInFront() {
    const hide = locate(ChatsInFront).show(this.#chatId);
    this.#readMark.update();
    return hide;
  }

  loadOlder = () => this.#stored.loadOlder();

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
    const answer = await checkAfterLostResponse(deleteChatMessage(message.id), async () => {
      const caughtUp = await this.#stored.catchUp();
      return 'value' in caughtUp && !this.#stored.find(message.id) ? caughtUp : undefined;
    });
    if ('value' in answer) this.#stored.apply({ type: 'message.deleted', messageId: message.id });
    return answer;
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
    const written = this.#outbox.messages;
    const messages = [...written, ...this.#stored.items.map(this.#reactions.draw)];
    this.state.publish({
      hasOlder: this.#stored.hasOlder,
      needsRetry: this.#stored.needsRetry,
      sendCount: this.#outbox.sendCount,
      hasUnsent: written.some(({ status }) => status === 'notSent'),
      rows: buildMessageRows(messages, {
        keyOf: (message) => this.#outbox.keyOf(message),
        myId: locate(UserStore).value.user.id,
        inGroupConversation: this.#chat.chatType !== 'SINGLE',
      }),
    });
  }
}
