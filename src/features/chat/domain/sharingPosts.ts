import type { Id } from '../../../core/paging';
import { loadUnknown } from '../../../core/lists/loadUnknown';
import { SearchedList } from '../../../core/lists/SearchedList';
import { keepPage } from '../../../core/state/keepAnswer';
import { locate } from '../../../dependency_injection/locator';
import { getRecommendedChats } from '../data/chatsRepository';
import { ChatStore, keepChat } from './ChatStore';
import { emptyDraft } from './chatMessage';
import { OpenedChats } from './open_chat/OpenedChats';

/** The chats to which a post may be sent, to search through. Those that are written in move up: they come once all the same. */
export function recommendedChats(postId: Id) {
  const chats: SearchedList<Id, unknown> = new SearchedList((search, cursor) =>
    loadUnknown(
      cursor,
      (from) =>
        keepPage(
          () => getRecommendedChats(postId, search, from),
          (answer, askedAt) => keepChat(answer, askedAt).id,
        ),
      (id) => id,
      chats.state.value.list.items,
    ),
  );
  return chats;
}

/** Ends when the post has arrived there, or was refused. */
export const sharePostInChat = (postId: Id, chatId: Id, text: string) =>
  locate(OpenedChats)
    .messagesOf(chatId)
    .share({ ...emptyDraft, text, postId });

/** Holds chats in their store until it is called off. */
export const keepChatsFor = (ids: () => Iterable<Id>) => locate(ChatStore).keepFor(ids);
