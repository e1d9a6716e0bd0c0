import { readEnum, readObject, type JsonObject } from '../../../../core/json';
import { ChatEventsConnection } from '../../../../core/live/liveConnections';
import { UserStore } from '../../../../core/session/UserStore';
import { locate } from '../../../../dependency_injection/locator';
import { getUnreadChats, parseUnreadChat } from '../../data/unreadChatsRepository';
import { ChatsInFront } from './ChatsInFront';
import { UnreadChatsStore, type UnreadChat } from './UnreadChatsStore';

/** Keeps the signed-in user's unread chats up to date. Returns an unsubscribe function. */
export function syncUnreadChats() {
  const store = locate(UnreadChatsStore);
  /** Events received while the list is loading. They may be newer than the response. */
  let eventsDuringLoad: JsonObject[] | undefined;

  const apply = (event: JsonObject) => {
    if (!readEnum(event, 'event', ['chat.updated', ''], '')) return;
    const chat = parseUnreadChat(readObject(event, 'payload'));
    if (isUnread(chat)) store.upsertUnreadChat(chat);
  };
  const load = async () => {
    const events: JsonObject[] = (eventsDuringLoad = []);
    const result = await getUnreadChats();
    if (eventsDuringLoad !== events) return;
    eventsDuringLoad = undefined;
    if (!('value' in result)) return;
    store.publish(result.value.filter(isUnread));
    events.forEach(apply);
  };

  void load();
  return locate(ChatEventsConnection).subscribe(
    locate(UserStore).value.user.id,
    (event) => {
      eventsDuringLoad?.push(event);
      apply(event);
    },
    // Events are lost while the connection is down.
    () => void load(),
  );
}

/** The user is reading the chat in front, so its messages don't count as unread. */
const isUnread = ({ chatId }: UnreadChat) => !locate(ChatsInFront).isInFront(chatId);
