import type { CursorInput } from '../../../../core/paging';
import { getChats } from '../../data/chatsRepository';
import { ChatList } from './ChatList';

/** The chats of the circles that the signed-in user has joined. */
export class CircleChats extends ChatList {
  protected ask = (searchText: string, cursor: CursorInput) => getChats(['CIRCLE'], searchText, cursor);
}
