import type { Id } from '../../../../core/paging';
import { locate } from '../../../../dependency_injection/locator';
import { UnreadChatsStore } from '../unread/UnreadChatsStore';
import { ChatFeed } from './ChatFeed';
import { CircleChats } from './CircleChats';
import { PersonalChats } from './PersonalChats';

/** Call this when the user has left a chat. Also removes the chat from the badge of the chat tab. */
export function removeFromChatLists(chatId: Id) {
  for (const list of [locate(PersonalChats), locate(CircleChats), locate(ChatFeed)]) list.remove(chatId);
  locate(UnreadChatsStore).removeUnreadChat(chatId);
}
