import { Debouncer } from '../../../../core/Debouncer';
import type { CursorInput, Id } from '../../../../core/paging';
import { getChatFeed } from '../../data/chatsRepository';
import { followChat, type ChatEvent } from '../open_chat/chatEvent';
import { applyChatEvent } from '../open_chat/messageList';
import { ChatList } from './ChatList';

const shownMessages = 10;

/** The chats of the user's circles with what is being said in them, live. */
export class ChatFeed extends ChatList {
  protected ask = (_: string, cursor: CursorInput) => getChatFeed(cursor);

  protected override follow() {
    const followed = new Map<Id, () => void>();
    const soon = new Debouncer();
    // What was said between the load and the moment at which a channel opened is in neither.
    const onFollowing = () => soon.debounceAction(() => this.refresh());
    const followListed = () => {
      const listed = new Set(this.chats.value.list.items.map(({ id }) => id));
      for (const [id, stop] of followed) {
        if (listed.has(id)) continue;
        followed.delete(id);
        stop();
      }
      for (const id of listed) {
        if (!followed.has(id)) followed.set(id, followChat(id, this.#changing(id), onFollowing));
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

  #changing = (chatId: Id) => (event: ChatEvent) =>
    this.changeChats((chats) =>
      chats.map((chat) => {
        if (chat.id !== chatId) return chat;
        const items = applyChatEvent(chat.messages.items, event).slice(0, shownMessages);
        return { ...chat, messages: { ...chat.messages, items } };
      }),
    );
}
