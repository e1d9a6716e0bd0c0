import { lookWhenLost } from '../../../../core/graphql/lookWhenLost';
import type { Id } from '../../../../core/paging';
import { success } from '../../../../core/result';
import * as repository from '../../data/chatsRepository';
import { loadChat } from '../loadChat';
import { dropChat } from './dropChat';

/** Leaves a direct or group chat. */
export async function leaveChat(chatId: Id) {
  const answer = await lookWhenLost(repository.leaveChat(chatId), async () => {
    const chat = await loadChat(chatId);
    const isOut = 'failure' in chat && chat.failure.type === 'forbiddenAccess';
    return isOut ? success(undefined) : undefined;
  });
  if ('value' in answer) dropChat(chatId);
  return answer;
}
