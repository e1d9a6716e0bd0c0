import { emptyList, type Id } from '../../../../core/paging';
import { locate } from '../../../../dependency_injection/locator';
import { ChatFeed } from './ChatFeed';
import { CircleChats } from './CircleChats';
import { DirectChats } from './DirectChats';

/** What the lists show of a chat: it opens with that, while its messages are still on their way. */
export const listedMessages = (chatId: Id) =>
  [locate(DirectChats), locate(ChatFeed), locate(CircleChats)].flatMap(
    (list) => list.find(chatId)?.messages ?? [],
  )[0] ?? emptyList;
