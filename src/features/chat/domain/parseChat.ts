import {
  hasItem,
  readInt,
  readEnum,
  readObject,
  readObjects,
  readText,
  hasField,
  type JsonObject,
} from '../../../core/json';
import { emptyList, parseConnection, parseEdges, parseItems, type PaginatedList } from '../../../core/paging';
import { parsePerson } from '../../../core/session/person';
import { parseCircle, type Circle } from '../../circles/domain/circle';
import { chatTypes, type Chat } from './chat';
import { parseChatMessage, type ParsedMessage } from './parseChatMessage';

/** Most responses leave out some fields. */
export type PartialChat = Omit<Chat, 'participants' | 'myRole' | 'isMuted'> & Partial<Chat>;

/** A chat and the entities that came with it. `putChat` puts each into its own store. */
export interface ParsedChat {
  readonly chat: PartialChat;
  readonly unreadMessagesCount: number;
  readonly messages: PaginatedList<ParsedMessage>;
  readonly circle: Circle | undefined;
}

export function parseChat(json: JsonObject): ParsedChat {
  const id = readText(json, 'id');
  if (!id) throw new Error('a chat without an id');
  const circle =
    hasField(json, 'circle') && hasItem(json, 'circle') ? parseCircle(readObject(json, 'circle')) : undefined;
  return {
    circle,
    unreadMessagesCount: readInt(json, 'unreadMessagesCount'),
    messages: hasField(json, 'messagesConnection')
      ? parseConnection(readObject(json, 'messagesConnection'), parseChatMessage)
      : emptyList,
    chat: {
      id,
      name: readText(json, 'name'),
      chatType: readEnum(json, 'chatType', chatTypes, 'SINGLE'),
      chatImage: readText(json, 'chatImage'),
      participantsCount: readInt(json, 'participantsCount'),
      circleId: circle?.id ?? '',
      ...(hasField(json, 'participantsConnection') && {
        participants: parseEdges(readObject(json, 'participantsConnection'), parsePerson),
      }),
    },
  };
}

/** In the feed, `chatImage` is called `imageUrl`. Its messages have no page info, so there may be older ones. */
export function parseChatFeedItem(json: JsonObject): ParsedChat {
  const items = parseItems(readObjects(json, 'messages'), parseChatMessage);
  const pageInfo = {
    lastId: items.at(-1)?.message.id ?? '',
    hasNextPage: items.length > 0,
    needsRetry: false,
  };
  return { ...parseChat({ ...json, chatImage: json.imageUrl }), messages: { items, pageInfo } };
}
