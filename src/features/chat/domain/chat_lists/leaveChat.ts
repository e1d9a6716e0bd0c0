import type { Id } from '../../../../core/paging';
import { locate } from '../../../../dependency_injection/locator';
import { leaveChat as sendLeaveChat } from '../../data/chatsRepository';
import { UnreadChatsStore } from '../unread/UnreadChatsStore';
import { DirectChats } from './DirectChats';

/** Leaves a direct or group chat. */
export async function leaveChat(chatId: Id) {
  const answer = await sendLeaveChat(chatId);
  if ('value' in answer) {
    locate(DirectChats).remove(chatId);
    locate(UnreadChatsStore).removeUnreadChat(chatId);
  }
  return answer;
}
