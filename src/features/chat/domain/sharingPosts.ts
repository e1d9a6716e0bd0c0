import type { Id } from '../../../core/paging';
import { SearchedList } from '../../../core/lists/SearchedList';
import { putPage } from '../../../core/state/putAnswer';
import { locate } from '../../../dependency_injection/locator';
import { getRecommendedChats } from '../data/chatsRepository';
import { ChatStore, putChat } from './ChatStore';
import { emptyDraft } from './chatMessage';
import { OpenedChats } from './open_chat/OpenedChats';

/** The chats to which a post may be sent, to search through. */
export const recommendedChats = (postId: Id) =>
  new SearchedList(
    (search, cursor) =>
      putPage(
        () => getRecommendedChats(postId, search, cursor),
        (answer, askedAt) => putChat(answer, askedAt).id,
      ),
    { idOf: (id) => id, pageSize: 20 },
  );

/** Ends when the post has arrived there, or was refused. */
export const sharePostInChat = (postId: Id, chatId: Id, text: string) =>
  locate(OpenedChats)
    .messagesOf(chatId)
    .share({ ...emptyDraft, text, postId });

/** Holds chats in their store until it is called off. */
export const keepChatsFor = (ids: () => Iterable<Id>) => locate(ChatStore).keepFor(ids);
