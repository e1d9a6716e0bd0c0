import type { CursorInput } from '../../../../core/paging';
import { getChats } from '../../data/chatsRepository';
import type { ChatType } from '../chat';
import { ChatList } from './ChatList';

/** The chats of the circles that the signed-in user has joined. */
export class CircleChats extends ChatList {
  protected override readonly kinds: readonly ChatType[] = ['CIRCLE'];

  protected ask = (searchText: string, cursor: CursorInput) => getChats(this.kinds, searchText, cursor);
}
