import {
  hasItem,
  readBool,
  readInt,
  readEnum,
  readObject,
  readObjects,
  readText,
  type JsonObject,
} from '../../../core/json';
import { parsePerson, personFields } from '../../../core/session/person';
import { circleFields, parseCircle, type Circle } from '../../circles/domain/circle';
import { postTypes, textPostColors, type LinkMetadata, type Post, type PostContent } from './post';
import { parseReactions } from './reactions';

export const linkMetadataFields = 'title description imageUrl host url';

/** The GraphQL fields of a post, used in every query that loads posts. */
export const postFields = `id createdAt shareLink title type deletedAt
  textContent { text more color }
  linkContent { url linkMetaData { ${linkMetadataFields} } }
  imageContent { text url }
  videoContent { url thumbnailUrl duration text }
  pollContent { votedAnswer question answers { id imageUrl votesCount } votesTotal }
  context { reaction saved }
  counters { saves shares comments impressions reactions }
  author { isFollowing ${personFields} }
  circle { ${circleFields} }`;

/** A post with its circle, and whether the user follows its author. `putPost` puts each part into its own store. */
export interface ParsedPost {
  readonly post: Post;
  readonly circle: Circle | undefined;
  readonly isFollowingAuthor: boolean;
}

export function parsePost(json: JsonObject): ParsedPost {
  const id = readText(json, 'id');
  if (!id) throw new Error('a post without an id');
  const author = readObject(json, 'author');
  const circle = hasItem(json, 'circle') ? parseCircle(readObject(json, 'circle')) : undefined;
  const context = readObject(json, 'context');
  const counters = readObject(json, 'counters');
  return {
    circle,
    isFollowingAuthor: readBool(author, 'isFollowing'),
    post: {
      id,
      title: readText(json, 'title'),
      createdAt: readText(json, 'createdAt'),
      shareLink: readText(json, 'shareLink'),
      deleted: readText(json, 'deletedAt') !== '',
      author: parsePerson(author),
      circleId: circle?.id ?? '',
      content: parseContent(json),
      reactions: parseReactions(readText(context, 'reaction'), readObject(counters, 'reactions')),
      saved: readBool(context, 'saved'),
      counters: {
        saves: readInt(counters, 'saves'),
        shares: readInt(counters, 'shares'),
        comments: readInt(counters, 'comments'),
        impressions: readInt(counters, 'impressions'),
      },
    },
  };
}

/** A post type that this version of the app doesn't know is read as text. */
function parseContent(json: JsonObject): PostContent {
  const type = readEnum(json, 'type', postTypes, 'TEXT');
  const content = readObject(json, `${type.toLowerCase()}Content`);
  const text = () => readText(content, 'text');
  const url = () => readText(content, 'url');
  switch (type) {
    case 'TEXT': {
      const color = readEnum(content, 'color', textPostColors, 'none');
      return { type, text: text(), more: readText(content, 'more'), color };
    }
    case 'IMAGE':
      return { type, url: url(), text: text() };
    case 'VIDEO': {
      const thumbnailUrl = readText(content, 'thumbnailUrl');
      return { type, url: url(), thumbnailUrl, duration: readInt(content, 'duration'), text: text() };
    }
    case 'LINK':
      return { type, url: url(), metadata: parseLinkMetadata(readObject(content, 'linkMetaData')) };
    case 'POLL':
      return {
        type,
        question: readText(content, 'question'),
        answers: readObjects(content, 'answers').map(parsePollAnswer),
        votesTotal: readInt(content, 'votesTotal'),
        votedAnswer: readText(content, 'votedAnswer'),
      };
  }
}

const parsePollAnswer = (json: JsonObject) => ({
  id: readText(json, 'id'),
  imageUrl: readText(json, 'imageUrl'),
  votesCount: readInt(json, 'votesCount'),
});

export const parseLinkMetadata = (json: JsonObject): LinkMetadata => ({
  title: readText(json, 'title'),
  description: readText(json, 'description'),
  imageUrl: readText(json, 'imageUrl'),
  host: readText(json, 'host'),
  url: readText(json, 'url'),
});
