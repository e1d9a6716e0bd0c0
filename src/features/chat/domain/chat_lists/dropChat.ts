import type { Id } from '../../../../core/paging';
import { locate } from '../../../../dependency_injection/locator';
import { UnreadChatsStore } from '../unread/UnreadChatsStore';
import { ChatFeed } from './ChatFeed';
import { CircleChats } from './CircleChats';
import { DirectChats } from './DirectChats';

/** Takes a chat that the user has left out of the chat tab, and off its badge. */
export function dropChat(chatId: Id) {
  for (const list of [locate(DirectChats), locate(CircleChats), locate(ChatFeed)]) list.remove(chatId);
  locate(UnreadChatsStore).removeUnreadChat(chatId);
}
