import {
  hasItem,
  readBool,
  readInt,
  readEnum,
  readObject,
  readObjects,
  readText,
  hasField,
  type JsonObject,
} from '../../../core/json';
import { parseItems } from '../../../core/paging';
import { parsePerson, personFields } from '../../../core/session/person';
import { circleFields, parseCircle, type Circle } from '../../circles/domain/circle';
import {
  linkMetadataFields,
  parseLinkMetadata,
  parsePost,
  postFields,
  type ParsedPost,
} from '../../posts/domain/parsePost';
import {
  chatRoles,
  type ChatAttachment,
  type ChatComponent,
  type ChatEmbed,
  type ChatMessage,
  type ChatMessageReaction,
} from './chatMessage';

const messageFields = `id author { ${personFields} } content type reactions { reaction hasReacted count } createdAt
  component {
    type
    payload {
      ... on ChatCircleInvite { circleId circle { ${circleFields} } userId }
      ... on ChatGlitterBomb { sender { id username } }
      ... on ChatMessagePost { postId post { ${postFields} } }
    }
  }
  attachments { id filename url size fileType createdAt }
  embeds { id status linkMetaData { ${linkMetadataFields} } }
  member { userId role }`;

/** The GraphQL fields of a message and of the message that it replies to. */
export const chatMessageFields = `${messageFields} replyContent { ${messageFields} }`;

/** A message and the entities that came with it. `putEntitiesOfMessage` puts each into its own store. */
export interface ParsedMessage {
  readonly message: ChatMessage;
  readonly posts: readonly ParsedPost[];
  readonly circles: readonly Circle[];
}

export function parseChatMessage(json: JsonObject): ParsedMessage {
  const id = readText(json, 'id');
  if (!id) throw new Error('a message without an id');
  const repliedTo = hasItem(json, 'replyContent')
    ? parseChatMessage(readObject(json, 'replyContent'))
    : undefined;
  const isComponent = readText(json, 'type').trim().toUpperCase() === 'COMPONENT';
  const payload = readObject(readObject(json, 'component'), 'payload');
  return {
    posts: [...parseOptional(payload, 'post', parsePost), ...(repliedTo?.posts ?? [])],
    circles: [...parseOptional(payload, 'circle', parseCircle), ...(repliedTo?.circles ?? [])],
    message: {
      id,
      content: readText(json, 'content'),
      createdAt: readText(json, 'createdAt'),
      author: parsePerson(readObject(json, 'author')),
      role: readEnum(readObject(json, 'member'), 'role', chatRoles, 'NONE'),
      status: 'viewed',
      reactions: readObjects(json, 'reactions').map(parseReaction),
      attachments: readObjects(json, 'attachments').map(parseAttachment),
      embeds: readObjects(json, 'embeds').map(parseEmbed),
      component: isComponent ? parseComponent(readObject(json, 'component')) : undefined,
      replyContent: repliedTo?.message,
    },
  };
}

/** An unreadable post or circle is skipped, without losing the message. */
const parseOptional = <Item>(payload: JsonObject, key: string, parse: (json: JsonObject) => Item): Item[] =>
  hasField(payload, key) ? parseItems([readObject(payload, key)], parse) : [];

export const parseReaction = (json: JsonObject): ChatMessageReaction => ({
  reaction: readText(json, 'reaction'),
  hasReacted: readBool(json, 'hasReacted'),
  count: readInt(json, 'count'),
});

export const parseAttachment = (json: JsonObject): ChatAttachment => ({
  id: readText(json, 'id'),
  filename: readText(json, 'filename'),
  url: readText(json, 'url'),
  thumbUrl: readText(json, 'thumbUrl'),
  size: readInt(json, 'size'),
  fileType: readText(json, 'fileType'),
});

const parseEmbed = (json: JsonObject): ChatEmbed => ({
  id: readText(json, 'id'),
  status: readEnum(json, 'status', ['LOADING', 'SUCCESS', 'ERROR'], 'ERROR'),
  linkMetaData: parseLinkMetadata(readObject(json, 'linkMetaData')),
});

function parseComponent(json: JsonObject): ChatComponent {
  const type = readEnum(json, 'type', ['CIRCLE_INVITE', 'GLITTER_BOMB', 'POST', 'UNKNOWN'], 'UNKNOWN');
  const payload = readObject(json, 'payload');
  switch (type) {
    case 'CIRCLE_INVITE':
      return { type, circleId: readText(payload, 'circleId'), userId: readText(payload, 'userId') };
    case 'GLITTER_BOMB': {
      const sender = readObject(payload, 'sender');
      return { type, senderId: readText(sender, 'id'), senderUsername: readText(sender, 'username') };
    }
    case 'POST':
      return { type, postId: readText(payload, 'postId') };
    case 'UNKNOWN':
      return { type };
  }
}
