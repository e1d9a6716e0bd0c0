import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { readInt, readEnum, readObjects, readText, type JsonObject } from '../../../core/json';
import { mapFailure } from '../../../core/result';
import { chatTypes } from '../domain/chat';
import type { UnreadChat } from '../domain/unread/UnreadChatsStore';

const unreadChatsDocument = 'query unreadChats { unreadChats { chatId chatType lastMessageAt } }';

export const getUnreadChats = () =>
  mapFailure(
    runGraphQLQuery(unreadChatsDocument, (data) => readObjects(data, 'unreadChats').map(parseUnreadChat)),
    failureOf('GetUnreadChatsFailure'),
  );

/** Parses an entry of the query, or the payload of a live "chat.updated" event. */
export const parseUnreadChat = (json: JsonObject): UnreadChat => ({
  chatId: readText(json, 'chatId'),
  chatType: readEnum(json, 'chatType', chatTypes, 'SINGLE'),
  lastMessageAt: readText(json, 'lastMessageAt'),
  unreadMessagesCount: readInt(json, 'unreadMessagesCount'),
});
