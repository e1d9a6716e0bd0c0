import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import type { Id } from '../../../core/paging';
import { success } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/chatsRepository';
import { ChatStore } from './ChatStore';
import { loadAllMembers } from './loadMembers';

/** Adds a user to a group. Succeeds also if another member has already added them. */
export async function addUserToChat(chatId: Id, userId: Id) {
  const answer = await checkAfterLostResponse(repository.addUserToChat(chatId, userId), () =>
    confirmMembership(chatId, userId, true),
  );
  if ('value' in answer) void locate(ChatStore).load(chatId);
  return answer;
}

export async function removeUserFromChat(chatId: Id, userId: Id) {
  const answer = await checkAfterLostResponse(repository.removeUserFromChat(chatId, userId), () =>
    confirmMembership(chatId, userId, false),
  );
  if ('value' in answer) void locate(ChatStore).load(chatId);
  return answer;
}

async function confirmMembership(chatId: Id, userId: Id, expected: boolean) {
  const everybody = await loadAllMembers(chatId);
  if ('failure' in everybody) return undefined;
  return everybody.value.some((member) => member.userId === userId) === expected
    ? success(undefined)
    : undefined;
}
