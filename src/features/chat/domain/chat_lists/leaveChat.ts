import type { Id } from '../../../../core/paging';
import { success } from '../../../../core/result';
import * as repository from '../../data/chatsRepository';
import { loadChat } from '../loadChat';
import { dropChat } from './dropChat';

/** Leaves a direct or group chat. Whoever is out already, by a tap before this one or because others were quicker, has left. */
export async function leaveChat(chatId: Id) {
  const answer = await repository.leaveChat(chatId);
  if ('failure' in answer && !(await isOut(chatId))) return answer;
  dropChat(chatId);
  return success(undefined);
}

async function isOut(chatId: Id) {
  const chat = await loadChat(chatId);
  return 'failure' in chat && chat.failure.type === 'forbiddenAccess';
}
