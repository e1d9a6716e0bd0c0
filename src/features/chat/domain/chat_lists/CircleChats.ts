import type { CursorInput } from '../../../../core/paging';
import { getChats } from '../../data/chatsRepository';
import type { ChatType } from '../chat';
import { ChatList } from './ChatList';

/** The chats of the circles that the signed-in user has joined. */
export class CircleChats extends ChatList {
  protected override readonly chatTypes: readonly ChatType[] = ['CIRCLE'];

  protected fetchPage = (searchText: string, cursor: CursorInput) =>
    getChats(this.chatTypes, searchText, cursor);
}
