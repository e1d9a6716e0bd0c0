import { logTap } from '../../../../core/analytics/events';
import { Debouncer } from '../../../../core/Debouncer';
import type { CursorInput, Id } from '../../../../core/paging';
import { getChatFeed } from '../../data/chatsRepository';
import type { ListedChat } from '../chat';
import { subscribeToChat, type ChatEvent } from '../open_chat/chatEvent';
import { applyChatEvent } from '../open_chat/messageList';
import { ChatList } from './ChatList';

const maxMessages = 10;

/** The chats of the user's circles with their latest messages, updated live. */
export class ChatFeed extends ChatList {
  /** Live events received since the last load started. Applied on top of its responses, which may be older. */
  #eventsSinceLoad: [chatId: Id, event: ChatEvent][] = [];

  protected fetchPage = (_: string, cursor: CursorInput) => {
    if (!cursor.id) this.#eventsSinceLoad = [];
    return getChatFeed(cursor);
  };

  protected override applyLiveUpdates = (chats: readonly ListedChat[]) =>
    this.#eventsSinceLoad.reduce(
      (updatedChats, [chatId, event]) => applyToChat(updatedChats, chatId, event),
      chats,
    );

  override reload() {
    logTap('chat_feed_pull_to_refresh');
    return super.reload();
  }

  protected override subscribeToUpdates() {
    const subscriptions = new Map<Id, () => void>();
    const refreshDebouncer = new Debouncer();
    // Messages sent between the load and the subscription are in neither of them, so load again.
    const onSubscribed = () => refreshDebouncer.debounceAction(() => this.refresh());
    const updateSubscriptions = () => {
      const listedIds = new Set(this.chats.value.list.items.map(({ id }) => id));
      for (const [id, unsubscribe] of subscriptions) {
        if (listedIds.has(id)) continue;
        subscriptions.delete(id);
        unsubscribe();
      }
      for (const id of listedIds) {
        if (!subscriptions.has(id))
          subscriptions.set(id, subscribeToChat(id, this.#createEventHandler(id), onSubscribed));
      }
    };
    const stopWatchingList = this.chats.subscribe(updateSubscriptions);
    updateSubscriptions();
    return () => {
      stopWatchingList();
      refreshDebouncer.cancel();
      for (const unsubscribe of subscriptions.values()) unsubscribe();
    };
  }

  #createEventHandler = (chatId: Id) => (event: ChatEvent) => {
    this.#eventsSinceLoad.push([chatId, event]);
    this.changeChats((chats) => applyToChat(chats, chatId, event));
  };
}

const applyToChat = (chats: readonly ListedChat[], chatId: Id, event: ChatEvent): readonly ListedChat[] =>
  chats.map((chat) => {
    if (chat.id !== chatId) return chat;
    const items = applyChatEvent(chat.messages.items, event).slice(0, maxMessages);
    return { ...chat, messages: { ...chat.messages, items } };
  });
