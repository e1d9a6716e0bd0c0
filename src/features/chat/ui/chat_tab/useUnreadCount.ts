import { useSyncExternalStore } from 'react';
import { locate } from '../../../../dependency_injection/locator';
import type { ListedChat } from '../../domain/chat';
import { UnreadChatsStore } from '../../domain/unread/UnreadChatsStore';

/** How many messages of a chat are unread: none as soon as it has been opened, whatever the list was told before. */
export function useUnreadCount({ id, unreadMessagesCount }: ListedChat): number {
  const store = locate(UnreadChatsStore);
  return useSyncExternalStore(store.subscribe, () => {
    const unread = store.value.find(({ chatId }) => chatId === id);
    return unread ? unread.unreadMessagesCount || unreadMessagesCount : 0;
  });
}
