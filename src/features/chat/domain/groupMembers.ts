import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import type { Id } from '../../../core/paging';
import { success } from '../../../core/result';
import type { Person } from '../../../core/session/person';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/chatsRepository';
import { ChatStore } from './ChatStore';
import { loadAllMembers } from './loadMembers';

/** Brings somebody into a group. Whoever is in it already, because others were quicker, counts as added. */
export async function addUserToChat(chatId: Id, user: Person) {
  const answer = await lookWhenLost(repository.addUserToChat(chatId, user.id), () =>
    isIn(chatId, user.id, true),
  );
  if ('value' in answer) change(chatId, user.id, (others) => [...others, user]);
  return answer;
}

export async function removeUserFromChat(chatId: Id, userId: Id) {
  const answer = await lookWhenLost(repository.removeUserFromChat(chatId, userId), () =>
    isIn(chatId, userId, false),
  );
  if ('value' in answer) change(chatId, userId, (others) => others);
  return answer;
}

async function isIn(chatId: Id, userId: Id, expected: boolean) {
  const everybody = await loadAllMembers(chatId);
  if ('failure' in everybody) return undefined;
  return everybody.value.some((member) => member.userId === userId) === expected
    ? success(undefined)
    : undefined;
}

/** Shows it at once, and lets the back end count: others come and go meanwhile. */
function change(chatId: Id, userId: Id, draw: (others: readonly Person[]) => readonly Person[]) {
  locate(ChatStore).confirm(chatId, 'participants', (chat) => ({
    ...chat,
    participants: draw(chat.participants.filter(({ id }) => id !== userId)),
  }));
  void locate(ChatStore).load(chatId);
}
