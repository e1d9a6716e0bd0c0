import { OperationFailure } from '../../../core/failure';
import type { Id } from '../../../core/paging';
import { failed, success, type Result } from '../../../core/result';
import { extractGraphQLErrorCode } from '../../../core/graphql/GraphQLFailure';
import { UserStore } from '../../../core/session/UserStore';
import { keepAnswer } from '../../../core/state/keepAnswer';
import { locate } from '../../../dependency_injection/locator';
import { getChat } from '../data/chatsRepository';
import type { Chat } from './chat';
import { loadAllChatMembers } from './chatMembers';
import { keepChat } from './keepChat';

export type GetChatFailure = OperationFailure<'GetChatFailure', 'forbiddenAccess'>;

const failure = (type: GetChatFailure['type'], cause?: unknown): Result<GetChatFailure, never> =>
  failed(new OperationFailure('GetChatFailure', type, cause));

/** Reads a chat that a link or a notification names. Direct and group chats open only for those who are in them. */
export async function loadChat(chatId: Id): Promise<Result<GetChatFailure, Chat>> {
  const answer = await keepAnswer(() => getChat(chatId), keepChat);
  if ('failure' in answer) {
    const isRefused = extractGraphQLErrorCode(answer.failure) === 'PermissionDenied';
    return failure(isRefused ? 'forbiddenAccess' : 'unknown', answer.failure);
  }
  const chat = answer.value;
  if (chat.chatType === 'CIRCLE') return success(chat);
  const members = await loadAllChatMembers(chat);
  if ('failure' in members) return failure('unknown');
  const myId = locate(UserStore).value.user.id;
  if (!members.value.some(({ userId }) => userId === myId)) return failure('forbiddenAccess');
  return success({ ...chat, participants: members.value.map(({ user }) => user) });
}
