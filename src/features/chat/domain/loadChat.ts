import { OperationFailure } from '../../../core/failure';
import { extractGraphQLErrorCode } from '../../../core/graphql/GraphQLFailure';
import { firstPage, type Id } from '../../../core/paging';
import { failed, success, type Result } from '../../../core/result';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { getChatMembers } from '../data/chatsRepository';
import { ChatStore } from './ChatStore';

export type GetChatFailure = OperationFailure<'GetChatFailure', 'forbiddenAccess'>;

const failure = (type: GetChatFailure['type'], cause?: unknown): Result<GetChatFailure, never> =>
  failed(new OperationFailure('GetChatFailure', type, cause));

/**
 * Reads a chat, or reads it anew for all who show it. Direct and group chats open only for those who are in them; who that
 * is, and the user's own role, comes along.
 */
export async function loadChat(chatId: Id): Promise<Result<GetChatFailure, void>> {
  const answer = await locate(ChatStore).load(chatId);
  if ('failure' in answer) {
    const isRefused = extractGraphQLErrorCode(answer.failure) === 'PermissionDenied';
    return failure(isRefused ? 'forbiddenAccess' : 'unknown', answer.failure);
  }
  const { chatType, participantsCount } = locate(ChatStore).get(chatId)!;
  if (chatType === 'CIRCLE') return success(undefined);
  // All at once: whoever looks for one of them must not stop at the first page.
  const members = await getChatMembers(chatId, firstPage(participantsCount));
  if ('failure' in members) return failure('unknown');
  const { items } = members.value;
  const myId = locate(UserStore).value.user.id;
  const me = items.find(({ userId }) => userId === myId);
  if (!me) return failure('forbiddenAccess');
  const participants = items.map(({ user }) => user);
  locate(ChatStore).confirm(chatId, 'members', (chat) => ({ ...chat, participants, myRole: me.role }));
  return success(undefined);
}
