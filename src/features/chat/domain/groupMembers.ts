import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import type { Id } from '../../../core/paging';
import { success } from '../../../core/result';
import { ChangeSignal } from '../../../core/state/ChangeSignal';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/chatsRepository';
import { ChatStore } from './ChatStore';
import { loadAllMembers } from './loadMembers';

/** Changes when the user has added somebody to a group. */
export const addedGroupMembers = new ChangeSignal();

/** Adds a user to a group. Succeeds also if another member has already added them. */
export async function addUserToChat(chatId: Id, userId: Id) {
  const result = await checkAfterLostResponse(repository.addUserToChat(chatId, userId), () =>
    checkMembership(chatId, userId, true),
  );
  if ('value' in result) {
    void locate(ChatStore).load(chatId);
    addedGroupMembers.report();
  }
  return result;
}

export async function removeUserFromChat(chatId: Id, userId: Id) {
  const result = await checkAfterLostResponse(repository.removeUserFromChat(chatId, userId), () =>
    checkMembership(chatId, userId, false),
  );
  if ('value' in result) void locate(ChatStore).load(chatId);
  return result;
}

async function checkMembership(chatId: Id, userId: Id, shouldBeMember: boolean) {
  const members = await loadAllMembers(chatId);
  if ('failure' in members) return undefined;
  return members.value.some((member) => member.userId === userId) === shouldBeMember
    ? success(undefined)
    : undefined;
}
