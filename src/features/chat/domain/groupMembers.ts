import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import type { Id } from '../../../core/paging';
import { success } from '../../../core/result';
import type { Person } from '../../../core/session/person';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/chatsRepository';
import type { ChatMember } from './chat';
import { ChatStore } from './ChatStore';
import { loadChat } from './loadChat';
import { withMembers } from './withMembers';

/** Brings somebody into a group. Whoever is in it already, because others were quicker, counts as added. */
export async function addUserToChat(chatId: Id, user: Person) {
  const answer = await lookWhenLost(repository.addUserToChat(chatId, user.id), () =>
    isIn(chatId, user.id, true),
  );
  if ('value' in answer)
    change(chatId, (members) =>
      has(members, user.id) ? members : [...members, { userId: user.id, role: 'MEMBER', user }],
    );
  return answer;
}

export async function removeUserFromChat(chatId: Id, userId: Id) {
  const answer = await lookWhenLost(repository.removeUserFromChat(chatId, userId), () =>
    isIn(chatId, userId, false),
  );
  if ('value' in answer) change(chatId, (members) => members.filter((member) => member.userId !== userId));
  return answer;
}

const has = (members: readonly ChatMember[], id: Id) => members.some(({ userId }) => userId === id);

async function isIn(chatId: Id, userId: Id, expected: boolean) {
  const answer = await loadChat(chatId);
  const { members } = locate(ChatStore).get(chatId)!;
  return 'value' in answer && has(members, userId) === expected ? success(undefined) : undefined;
}

/** Shows it at once, and reads what others have done meanwhile. */
function change(chatId: Id, draw: (members: readonly ChatMember[]) => readonly ChatMember[]) {
  locate(ChatStore).confirm(chatId, 'members', (chat) =>
    // As long as they aren't known, nobody can be counted.
    chat.members.length === 0 ? chat : withMembers(chat, draw(chat.members)),
  );
  void loadChat(chatId);
}
