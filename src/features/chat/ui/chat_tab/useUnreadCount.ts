import { useSyncExternalStore } from 'react';
import { locate } from '../../../../dependency_injection/locator';
import type { ListedChat } from '../../domain/chat';
import { UnreadChatsStore } from '../../domain/unread/UnreadChatsStore';

/** Returns the number of unread messages. It is 0 once the chat has been opened, even if the list isn't updated yet. */
export function useUnreadCount({ id, unreadMessagesCount }: ListedChat): number {
  const store = locate(UnreadChatsStore);
  return useSyncExternalStore(store.subscribe, () => {
    const unreadChat = store.value.find(({ chatId }) => chatId === id);
    return unreadChat ? unreadChat.unreadMessagesCount || unreadMessagesCount : 0;
  });
}
