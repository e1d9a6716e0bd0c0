import { reuseUnchangedItems } from '../../../../core/equality';
import type { PaginatedList } from '../../../../core/paging';
import type { ListedChat } from '../chat';

type Chats = PaginatedList<ListedChat>;

/**
 * Merges the newest page of chats into the known list. A new message moves its chat to the top, so nothing has changed
 * below an unchanged chat. Returns undefined if the whole list has to be loaded again.
 */
export function mergeNewestChats(known: Chats, newest: Chats): Chats | undefined {
  const top = reuseUnchangedItems(known.items, newest.items);
  const ids = new Set(top.map(({ id }) => id));
  const joint = known.items.indexOf(top.at(-1)!);
  const isWhole = joint >= 0 && known.items.slice(0, joint).every(({ id }) => ids.has(id));
  if (!isWhole || !newest.pageInfo.hasNextPage) return undefined;
  return { ...known, items: [...top, ...known.items.filter(({ id }) => !ids.has(id))] };
}
