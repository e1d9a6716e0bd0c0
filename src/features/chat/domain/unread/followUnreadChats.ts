import { readMember, readObject, type JsonObject } from '../../../../core/json';
import { ChatEventsConnection } from '../../../../core/live/liveConnections';
import { UserStore } from '../../../../core/session/UserStore';
import { locate } from '../../../../dependency_injection/locator';
import { getUnreadChats, parseUnreadChat } from '../../data/unreadChatsRepository';
import { ChatsInFront } from './ChatsInFront';
import { UnreadChatsStore, type UnreadChat } from './UnreadChatsStore';

/** Keeps the unread chats of the signed-in user current; answers how to stop. */
export function followUnreadChats() {
  const store = locate(UnreadChatsStore);
  /** Events that come while the list is on its way: they may be newer than the list. */
  let arrived: JsonObject[] | undefined;

  const apply = (event: JsonObject) => {
    if (!readMember(event, 'event', ['chat.updated', ''], '')) return;
    const chat = parseUnreadChat(readObject(event, 'payload'));
    if (isUnread(chat)) store.upsertUnreadChat(chat);
  };
  const load = async () => {
    const meanwhile: JsonObject[] = (arrived = []);
    const chats = await getUnreadChats();
    if (arrived !== meanwhile) return;
    arrived = undefined;
    if (!('value' in chats)) return;
    store.publish(chats.value.filter(isUnread));
    meanwhile.forEach(apply);
  };

  void load();
  return locate(ChatEventsConnection).follow(
    locate(UserStore).value.user.id,
    (event) => {
      arrived?.push(event);
      apply(event);
    },
    // What was published while the line was down is lost.
    () => void load(),
  );
}

/** The user is reading the chat in front: its count is on its way to 0. */
const isUnread = ({ chatId }: UnreadChat) => !locate(ChatsInFront).isInFront(chatId);
