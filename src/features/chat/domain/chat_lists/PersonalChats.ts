import type { CursorInput } from '../../../../core/paging';
import { getChats } from '../../data/chatsRepository';
import type { ChatType } from '../chat';
import { ChatList } from './ChatList';

/** The direct and group chats of the signed-in user. */
export class PersonalChats extends ChatList {
  protected override readonly chatTypes: readonly ChatType[] = ['GROUP', 'SINGLE'];

  protected fetchPage = (searchText: string, cursor: CursorInput) =>
    getChats(this.chatTypes, searchText, cursor);
}
