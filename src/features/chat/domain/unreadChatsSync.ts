import { readObject, readText, type JsonObject } from '../../../core/json';
import { ChatEventsConnection } from '../../../core/live/liveConnections';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { getUnreadChats, parseUnreadChat } from '../data/unreadChatsRepository';
import { UnreadChatsStore } from './UnreadChatsStore';

/** Keeps the unread chats of the signed-in user current; answers how to stop. */
export function followUnreadChats() {
  const live = locate(ChatEventsConnection);
  const store = locate(UnreadChatsStore);
  /** Events that come while the list is on its way: they may be newer than the list. */
  let arrived: JsonObject[] | undefined;

  const apply = (event: JsonObject) => {
    if (readText(event, 'event') === 'chat.updated')
      store.upsertUnreadChat(parseUnreadChat(readObject(event, 'payload')));
  };
  const load = async () => {
    const meanwhile: JsonObject[] = (arrived = []);
    const chats = await getUnreadChats();
    if (arrived !== meanwhile) return;
    arrived = undefined;
    if (!('value' in chats)) return;
    store.publish(chats.value);
    meanwhile.forEach(apply);
  };

  const stopFollowing = live.follow(locate(UserStore).value.user.id, (event) => {
    arrived?.push(event);
    apply(event);
  });
  // What was published while the line was down is lost.
  const stopLoading = live.onConnected(() => void load());
  void load();
  return () => {
    stopFollowing();
    stopLoading();
  };
}
