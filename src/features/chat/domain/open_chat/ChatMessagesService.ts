import type { Id } from '../../../../core/paging';
import { lookWhenLost } from '../../../../core/graphql/lookWhenLost';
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
import { KeptDrafts } from './KeptDrafts';
import { buildMessageRows, type ChatMessageListItem } from './messageRows';
import { ReactionTaps } from './ReactionTaps';
import { ReadMark } from './ReadMark';
import { StoredMessages } from './StoredMessages';

interface ChatMessagesState {
  /** As they stand on the screen: the newest comes last. Some may be there before anything is loaded. */
  readonly rows: readonly ChatMessageListItem[];
  readonly hasOlder: boolean;
  /** Grows with each message that the user sends here. */
  readonly sends: number;
  /** Something that was written here wasn't sent. */
  readonly hasUnsent: boolean;
}

/**
 * The messages of one chat, for every page that shows it. It outlives them: what is on its way goes on, and what wasn't
 * sent or is half written is still there when the user returns, also after a new start. Get it from `OpenedChats`.
 */
export class ChatMessagesService {
  readonly state = new ObservableStore<ChatMessagesState>({
    rows: [],
    hasOlder: true,
    sends: 0,
    hasUnsent: false,
  });
  readonly isShutOut: ObservableStore<boolean>;
  /** What is being written. */
  readonly draft: ObservableStore<ChatMessageDraft>;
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
    const kept = new KeptDrafts(chatId);
    this.#chatId = chatId;
    this.#stored = new StoredMessages(chatId, listedMessages(chatId), () => {
      this.#outbox.matchCopies();
      publish();
      this.#readMark.update();
    });
    this.isShutOut = this.#stored.isShutOut;
    this.#outbox = new ChatOutbox(chatId, this.#stored, kept, publish);
    this.#reactions = new ReactionTaps(this.#stored, publish);
    this.#readMark = new ReadMark(chatId, this.#stored);
    this.draft = kept.openDraft();
    publish();
  }

  /** Follows the chat as long as a page shows it; answers what to call when the page closes. */
  open() {
    this.#pages += 1;
    if (this.#pages === 1) this.#stopFollowing = this.#stored.follow();
    return () => {
      this.#pages -= 1;
      if (this.#pages === 0) this.#stopFollowing();
    };
  }

  /** Answers whether the newest messages could be read when the chat was opened. */
  firstLoad = () => this.#stored.firstLoad();

  /** The user looks at the chat: it is read. Answers what to call when another page covers it, or it closes. */
  show() {
    const hide = locate(ChatsInFront).show(this.#chatId);
    this.#readMark.update();
    return hide;
  }

  loadOlder = () => this.#stored.loadOlder();

  /** Shows the message at once, and sends it when its turn comes. */
  send(draft: ChatMessageDraft) {
    trackMessageSent(this.#chat);
    return this.#outbox.send(draft);
  }

  /** Sends a post from elsewhere. */
  share = (draft: ChatMessageDraft) => this.#outbox.share(draft);

  /** Sends a message again that wasn't sent. */
  resend = (row: ChatMessageListItem) => this.#outbox.resend(row.key);

  /** Deletes a stored message for everybody, and drops one that wasn't sent. */
  async delete({ key, message }: ChatMessageListItem) {
    if (!message.id) {
      this.#outbox.discard(key);
      return success(undefined);
    }
    const answer = await lookWhenLost(deleteChatMessage(message.id), async () => {
      const caughtUp = await this.#stored.catchUp();
      return 'value' in caughtUp && !this.#stored.find(message.id) ? caughtUp : undefined;
    });
    if ('value' in answer) this.#stored.apply({ type: 'message.deleted', messageId: message.id });
    return answer;
  }

  /** Gives the reaction, in place of another one of the user's; given already, it is taken back. */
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
      sends: this.#outbox.sends,
      hasUnsent: written.some(({ status }) => status === 'notSent'),
      rows: buildMessageRows(messages, {
        keyOf: (message) => this.#outbox.keyOf(message),
        myId: locate(UserStore).value.user.id,
        inGroupConversation: this.#chat.chatType !== 'SINGLE',
      }),
    });
  }
}
