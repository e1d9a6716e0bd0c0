import { OperationFailure } from '../../../core/failure';
import { extractGraphQLErrorCode } from '../../../core/graphql/GraphQLFailure';
import { appendPage, emptyList, nextPage, type Id, type PaginatedList } from '../../../core/paging';
import { failed, success, type Result } from '../../../core/result';
import { nextMoment } from '../../../core/state/OptimisticStore';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { getChatMembers } from '../data/chatsRepository';
import type { ChatMember } from './chat';
import { ChatStore } from './ChatStore';
import { withMembers } from './withMembers';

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
  const askedAt = nextMoment();
  const everybody = await loadAllChatMembers(chatId, participantsCount);
  if ('failure' in everybody) return failure('unknown');
  const members = everybody.value;
  const me = members.find(({ userId }) => userId === locate(UserStore).value.user.id);
  if (!me) return failure('forbiddenAccess');
  locate(ChatStore).confirm(
    chatId,
    'members',
    (chat) => ({ ...withMembers(chat, members), myRole: me.role }),
    askedAt,
  );
  return success(undefined);
}

/** To the end, for some may have joined since they were counted. */
async function loadAllChatMembers(
  chatId: Id,
  count: number,
): Promise<Result<unknown, readonly ChatMember[]>> {
  let list: PaginatedList<ChatMember> = emptyList;
  while (list.pageInfo.hasNextPage) {
    const page = await getChatMembers(chatId, nextPage(list, Math.max(count, 10)));
    if ('failure' in page) return page;
    list = appendPage(list, page.value);
  }
  return success(list.items);
}
