import {
  appendPage,
  emptyList,
  maxPageSize,
  nextPage,
  defaultPageSize,
  type CursorInput,
  type Id,
  type PaginatedList,
} from '../../../core/paging';
import { success, type Result } from '../../../core/result';
import { UserStore } from '../../../core/session/UserStore';
import { nextLogicalTime } from '../../../core/state/OptimisticStore';
import { locate } from '../../../dependency_injection/locator';
import { getChatMembers } from '../data/chatsRepository';
import type { ChatMember } from './chat';
import { ChatStore } from './ChatStore';

/** Loads a page of members of a direct or group chat, earliest first. Stores the signed-in user's role if included. */
export async function loadMembers(chatId: Id, cursor: CursorInput) {
  const requestedAt = nextLogicalTime();
  const page = await getChatMembers(chatId, cursor);
  const myId = locate(UserStore).value.user.id;
  const myMembership = 'value' in page ? page.value.items.find(({ userId }) => userId === myId) : undefined;
  if (myMembership)
    locate(ChatStore).confirm(
      chatId,
      'myRole',
      (chat) => ({ ...chat, myRole: myMembership.role }),
      requestedAt,
    );
  return page;
}

/**
 * Loads all members, to check whether a user is one. Loads until the last page, as `participantsCount` may be outdated.
 */
export async function loadAllMembers(chatId: Id): Promise<Result<unknown, readonly ChatMember[]>> {
  const count = locate(ChatStore).get(chatId)?.participantsCount ?? 0;
  const limit = Math.min(maxPageSize, Math.max(defaultPageSize, count));
  let list: PaginatedList<ChatMember> = emptyList;
  while (list.pageInfo.hasNextPage) {
    const page = await loadMembers(chatId, nextPage(list, limit));
    if ('failure' in page) return page;
    list = appendPage(list, page.value);
  }
  return success(list.items);
}
