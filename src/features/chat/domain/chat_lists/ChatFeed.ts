import { logTap } from '../../../../core/analytics/events';
import { Debouncer } from '../../../../core/Debouncer';
import type { CursorInput, Id } from '../../../../core/paging';
import { getChatFeed } from '../../data/chatsRepository';
import type { ListedChat } from '../chat';
import { subscribeToChat, type ChatEvent } from '../open_chat/chatEvent';
import { applyChatEvent } from '../open_chat/messageList';
import { ChatList } from './ChatList';

const shownMessages = 10;

/** The chats of the user's circles with their latest messages, updated live. */
export class ChatFeed extends ChatList {
  /** Live events received since the last load started. Applied on top of its responses, which may be older. */
  #meanwhile: [chatId: Id, event: ChatEvent][] = [];

  protected ask = (_: string, cursor: CursorInput) => {
    if (!cursor.id) this.#meanwhile = [];
    return getChatFeed(cursor);
  };

  protected override applyLiveUpdates = (chats: readonly ListedChat[]) =>
    this.#meanwhile.reduce((known, [chatId, event]) => changed(known, chatId, event), chats);

  override reload() {
    logTap('chat_feed_pull_to_refresh');
    return super.reload();
  }

  protected override follow() {
    const followed = new Map<Id, () => void>();
    const soon = new Debouncer();
    // Messages sent between the load and the subscription arrive with neither, so load again.
    const onFollowing = () => soon.debounceAction(() => this.refresh());
    const followListed = () => {
      const listed = new Set(this.chats.value.list.items.map(({ id }) => id));
      for (const [id, stop] of followed) {
        if (listed.has(id)) continue;
        followed.delete(id);
        stop();
      }
      for (const id of listed) {
        if (!followed.has(id)) followed.set(id, subscribeToChat(id, this.#changing(id), onFollowing));
      }
    };
    const stopListening = this.chats.subscribe(followListed);
    followListed();
    return () => {
      stopListening();
      soon.cancel();
      for (const stop of followed.values()) stop();
    };
  }

  #changing = (chatId: Id) => (event: ChatEvent) => {
    this.#meanwhile.push([chatId, event]);
    this.changeChats((chats) => changed(chats, chatId, event));
  };
}

const changed = (chats: readonly ListedChat[], chatId: Id, event: ChatEvent): readonly ListedChat[] =>
  chats.map((chat) => {
    if (chat.id !== chatId) return chat;
    const items = applyChatEvent(chat.messages.items, event).slice(0, shownMessages);
    return { ...chat, messages: { ...chat.messages, items } };
  });
