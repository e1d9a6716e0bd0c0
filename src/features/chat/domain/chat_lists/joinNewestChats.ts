import { keepEqual } from '../../../../core/equality';
import type { PaginatedList } from '../../../../core/paging';
import type { ListedChat } from '../chat';

type Chats = PaginatedList<ListedChat>;

/**
 * Puts the newest chats on top of those that are known. News move a chat up, so below one without any nothing has changed.
 * Answers undefined where more has happened than the newest tell.
 */
export function joinNewestChats(known: Chats, newest: Chats): Chats | undefined {
  const top = keepEqual(known.items, newest.items);
  const ids = new Set(top.map(({ id }) => id));
  const joint = known.items.indexOf(top.at(-1)!);
  const isWhole = joint >= 0 && known.items.slice(0, joint).every(({ id }) => ids.has(id));
  if (!isWhole || !newest.pageInfo.hasNextPage) return undefined;
  return { ...known, items: [...top, ...known.items.filter(({ id }) => !ids.has(id))] };
}
