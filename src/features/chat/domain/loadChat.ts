import { OperationFailure } from '../../../core/failure';
import { extractGraphQLErrorCode } from '../../../core/graphql/GraphQLFailure';
import { firstPage, type Id } from '../../../core/paging';
import { failed, success, type Result } from '../../../core/result';
import { nextLogicalTime } from '../../../core/state/OptimisticStore';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import type { Chat } from './chat';
import { ChatStore } from './ChatStore';
import { loadAllMembers, loadMembers } from './loadMembers';

export type GetChatFailure = OperationFailure<'GetChatFailure', 'forbiddenAccess'>;

const failWith = (type: GetChatFailure['type'], cause?: unknown): Result<GetChatFailure, never> =>
  failed(new OperationFailure('GetChatFailure', type, cause));

/** Loads a chat that the user may not be in. For direct and group chats, loads all members to check membership. */
export async function loadChat(chatId: Id): Promise<Result<GetChatFailure, void>> {
  const chat = await reloadChat(chatId);
  if ('failure' in chat) return chat;
  if (chat.value.chatType === 'CIRCLE') return success(undefined);
  const requestedAt = nextLogicalTime();
  const members = await loadAllMembers(chatId);
  if ('failure' in members) return failWith('unknown');
  const participants = members.value.map(({ user }) => user);
  const myId = locate(UserStore).value.user.id;
  if (!participants.some(({ id }) => id === myId)) return failWith('forbiddenAccess');
  locate(ChatStore).confirm(
    chatId,
    'participants',
    (storedChat) => ({ ...storedChat, participants }),
    requestedAt,
  );
  return success(undefined);
}

/**
 * Reloads a known chat. The user is a member of all chats in their lists, so only their role in a group has to be
 * loaded.
 */
export async function refreshChat(chatId: Id): Promise<Result<GetChatFailure, void>> {
  if (locate(ChatStore).get(chatId)?.participants.length === 0) return loadChat(chatId);
  const chat = await reloadChat(chatId);
  if ('failure' in chat) return chat;
  if (chat.value.chatType !== 'GROUP') return success(undefined);
  if ('failure' in (await loadMembers(chatId, firstPage()))) return failWith('unknown');
  // Only the member list contains the user's role. Directors are usually on its first page; otherwise load all.
  return locate(ChatStore).get(chatId)!.myRole === 'NONE' ? loadChat(chatId) : success(undefined);
}

async function reloadChat(chatId: Id): Promise<Result<GetChatFailure, Chat>> {
  const result = await locate(ChatStore).load(chatId);
  if ('value' in result) return success(locate(ChatStore).get(chatId)!);
  const isRefused = extractGraphQLErrorCode(result.failure) === 'PermissionDenied';
  return failWith(isRefused ? 'forbiddenAccess' : 'unknown', result.failure);
}
