import { reuseUnchangedItems } from '../../../../core/equality';
import type { PaginatedList } from '../../../../core/paging';
import type { ListedChat } from '../chat';

type Chats = PaginatedList<ListedChat>;

/**
 * Merges the newest page of chats into the known list. A new message moves its chat to the top, so nothing has changed
 * below an unchanged chat. Returns undefined if the whole list has to be loaded again.
 */
export function mergeNewestChats(known: Chats, newest: Chats): Chats | undefined {
  const newestChats = reuseUnchangedItems(known.items, newest.items);
  const newestIds = new Set(newestChats.map(({ id }) => id));
  const joinIndex = known.items.indexOf(newestChats.at(-1)!);
  const hasNoGap = joinIndex >= 0 && known.items.slice(0, joinIndex).every(({ id }) => newestIds.has(id));
  if (!hasNoGap || !newest.pageInfo.hasNextPage) return undefined;
  return { ...known, items: [...newestChats, ...known.items.filter(({ id }) => !newestIds.has(id))] };
}
