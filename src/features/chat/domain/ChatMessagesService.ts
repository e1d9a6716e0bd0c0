import { appIsInFront } from '../../../core/device/appLifecycle';
import { ChatEventsConnection } from '../../../core/live/liveConnections';
import { UserStore } from '../../../core/session/UserStore';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { locate } from '../../../dependency_injection/locator';
import { deleteChatMessage, markMessageAsRead } from '../data/messagesRepository';
import type { Chat } from './chat';
import { parseChatEvent } from './chatEvent';
import type { ChatMessageDraft } from './chatMessage';
import { ChatOutbox } from './ChatOutbox';
import { ChatsInFront } from './ChatsInFront';
import { keepForMessages } from './keepMessages';
import { KeptMessages } from './KeptMessages';
import { buildMessageRows, type ChatMessageListItem } from './messageRows';
import { ReactionTaps } from './ReactionTaps';
import { StoredMessages } from './StoredMessages';
import { UnreadChatsStore } from './UnreadChatsStore';

export interface ChatMessagesState {
  /** As they stand on the screen: the newest comes last. Some may be there before anything is loaded. */
  readonly rows: readonly ChatMessageListItem[];
  readonly status: 'pending' | 'loaded' | 'failed';
  readonly hasOlder: boolean;
  /** Grows with each message that the user sends here. */
  readonly sends: number;
}

/**
 * The messages of one chat, for every page that shows it. It outlives them: what is on its way goes on, and what wasn't
 * sent or is half written is still there when the user returns, also after a new start. Get it from `OpenedChats`.
 */
export class ChatMessagesService {
  readonly state = new ObservableStore<ChatMessagesState>({
    rows: [],
    status: 'pending',
    hasOlder: true,
    sends: 0,
  });
  /** What is being written. */
  readonly draft: ObservableStore<ChatMessageDraft>;
  readonly #chat: Chat;
  readonly #stored: StoredMessages;
  readonly #outbox: ChatOutbox;
  readonly #reactions: ReactionTaps;
  #pages = 0;
  #endings: (() => void)[] = [];
  #firstLoad: ReturnType<ChatMessagesService['reload']> | undefined;
  #readUpTo = '';
  #isMarking = false;

  constructor(chat: Chat) {
    this.#chat = chat;
    const kept = new KeptMessages(chat.id);
    this.draft = new ObservableStore(kept.readDraft());
    this.draft.subscribe(kept.keepDraft);
    const onChange = () => this.#publish();
    this.#stored = new StoredMessages(chat.id, chat.messages, onChange);
    this.#outbox = new ChatOutbox(chat.id, {
      ready: this.firstLoad,
      catchUp: () => this.reload(),
      messages: () => this.#stored.items,
      onSent: (message) => this.#stored.apply({ type: 'message.sent', message }),
      onChange,
    });
    this.#reactions = new ReactionTaps({
      messageWith: (id) => this.#stored.items.find((message) => message.id === id),
      apply: (event) => this.#stored.apply(event),
      onChange,
    });
    this.#publish();
  }

  /** Follows the chat as long as a page shows it; answers what to call when the page closes. */
  open() {
    this.#pages += 1;
    if (this.#pages === 1) this.#follow();
    let isOpen = true;
    return () => {
      if (!isOpen) return;
      isOpen = false;
      this.#pages -= 1;
      if (this.#pages > 0) return;
      for (const end of this.#endings.splice(0)) end();
      this.#stored.forgetOlder();
    };
  }

  /** The user looks at the chat: it is read. Answers what to call when another page covers it, or it closes. */
  show() {
    const hide = locate(ChatsInFront).show(this.#chat.id);
    this.#read();
    return hide;
  }

  /** Reads the newest messages. It happens by itself whenever something may have been missed. */
  async reload() {
    const answer = await this.#stored.catchUp();
    this.#publish('value' in answer ? 'loaded' : 'failed');
    return answer;
  }

  /** Answers whether the newest messages could be read when the chat was opened. */
  readonly firstLoad = () => (this.#firstLoad ??= this.reload());

  loadOlder = () => this.#stored.loadOlder();

  /** Shows the message at once, and sends it when its turn comes. */
  send = (draft: ChatMessageDraft) => this.#outbox.send(draft);

  /** Sends a message again that wasn't sent. */
  resend = (row: ChatMessageListItem) => this.#outbox.resend(row.key);

  /** Deletes a stored message for everybody, and drops one that wasn't sent. */
  async delete({ key, message }: ChatMessageListItem) {
    if (!message.id) {
      this.#outbox.discard(key);
      return { value: undefined };
    }
    const answer = await deleteChatMessage(message.id);
    if ('value' in answer) this.#stored.apply({ type: 'message.deleted', messageId: message.id });
    return answer;
  }

  /** Gives the reaction, in place of another one of the user's; given already, it is taken back. */
  react = ({ message }: ChatMessageListItem, reaction: string) => this.#reactions.tap(message.id, reaction);

  #follow() {
    const load = () => void this.reload();
    this.#endings = [
      locate(ChatEventsConnection).follow(
        this.#chat.id,
        (json) => {
          const event = parseChatEvent(json);
          if (event) this.#stored.apply(event);
        },
        load,
      ),
      appIsInFront.subscribe((isInFront) => {
        if (!isInFront) return;
        load();
        this.#read();
      }),
      keepForMessages(() => this.#stored.items),
    ];
    this.#firstLoad = this.reload();
  }

  #publish(status = this.state.value.status) {
    this.#outbox.settle(this.#stored.items);
    const messages = [...this.#outbox.messages, ...this.#stored.items.map(this.#reactions.draw)];
    this.state.publish({
      status,
      hasOlder: this.#stored.hasOlder,
      sends: this.#outbox.sends,
      rows: buildMessageRows(messages, {
        keyOf: (message) => this.#outbox.keyOf(message),
        myId: locate(UserStore).value.user.id,
        inGroupConversation: this.#chat.chatType !== 'SINGLE',
      }),
    });
    this.#read();
  }

  #read() {
    if (!locate(ChatsInFront).isInFront(this.#chat.id)) return;
    locate(UnreadChatsStore).removeUnreadChat(this.#chat.id);
    if (this.state.value.status === 'loaded') void this.#markNewestMessageRead();
  }

  async #markNewestMessageRead() {
    const myId = locate(UserStore).value.user.id;
    const { items } = this.#stored;
    // One's own messages aren't unread; what others wrote before them may be.
    const newest = items.find(({ author }) => author.id !== myId) ?? items[0];
    if (!newest || newest.id === this.#readUpTo || this.#isMarking) return;
    this.#isMarking = true;
    const answer = await markMessageAsRead(newest.id);
    this.#isMarking = false;
    if ('failure' in answer) return;
    this.#readUpTo = newest.id;
    this.#read();
  }
}
