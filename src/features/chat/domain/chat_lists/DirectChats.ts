import type { CursorInput } from '../../../../core/paging';
import { getChats } from '../../data/chatsRepository';
import { ChatList } from './ChatList';

/** The direct and group chats of the signed-in user. */
export class DirectChats extends ChatList {
  protected ask = (searchText: string, cursor: CursorInput) =>
    getChats(['GROUP', 'SINGLE'], searchText, cursor);
}
