import { emptyList, type Id } from '../../../../core/paging';
import { locate } from '../../../../dependency_injection/locator';
import { ChatFeed } from './ChatFeed';
import { CircleChats } from './CircleChats';
import { PersonalChats } from './PersonalChats';

/** The messages that a chat list already has of this chat. The chat page shows them while it loads. */
export const findListedMessages = (chatId: Id) =>
  [locate(PersonalChats), locate(ChatFeed), locate(CircleChats)].flatMap(
    (list) => list.findChat(chatId)?.messages ?? [],
  )[0] ?? emptyList;
