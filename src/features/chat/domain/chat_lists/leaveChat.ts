import type { Id } from '../../../../core/paging';
import { success } from '../../../../core/result';
import * as repository from '../../data/chatsRepository';
import { loadChat } from '../loadChat';
import { removeFromChatLists } from './removeFromChatLists';

/** Leaves a direct or group chat. Succeeds also if the user has already left it or was removed. */
export async function leaveChat(chatId: Id) {
  const result = await repository.leaveChat(chatId);
  if ('failure' in result && !(await isNotMember(chatId))) return result;
  removeFromChatLists(chatId);
  return success(undefined);
}

async function isNotMember(chatId: Id) {
  const chat = await loadChat(chatId);
  return 'failure' in chat && chat.failure.type === 'forbiddenAccess';
}
