import type { Id } from '../../../core/paging';
import { SearchedList } from '../../../core/lists/SearchedList';
import { loadPageIntoStore } from '../../../core/state/loadIntoStore';
import { locate } from '../../../dependency_injection/locator';
import { getRecommendedChats } from '../data/chatsRepository';
import { ChatStore, putChat } from './ChatStore';
import { emptyDraft } from './chatMessage';
import { OpenedChats } from './open_chat/OpenedChats';

/** A searchable list of the chats in which a post can be shared. */
export const createRecommendedChatList = (postId: Id) =>
  new SearchedList(
    (search, cursor) =>
      loadPageIntoStore(
        () => getRecommendedChats(postId, search, cursor),
        (chat, requestedAt) => putChat(chat, requestedAt).id,
      ),
    { idOf: (id) => id, pageSize: 20 },
  );

export const sharePostInChat = (postId: Id, chatId: Id, text: string) =>
  locate(OpenedChats)
    .messagesOf(chatId)
    .share({ ...emptyDraft, text, postId });

/** Keeps chats in their store until the returned function is called. */
export const retainChats = (ids: () => Iterable<Id>) => locate(ChatStore).retain(ids);
