import type { Attachment } from './attachments.ts';
import type { Chat } from './chats.ts';
import type { Circle } from './circles.ts';
import type { Comment } from './comments.ts';
import type { Message } from './messages.ts';
import type { Notification } from './notifications.ts';
import type { Person } from './people.ts';
import { Posts } from './posts.ts';
import { Relation } from './Relation.ts';

/**
 * The records of one back end that several features share. A single feature keeps its own state with `declareState`.
 */
export interface Data {
  /** This back end's current time, in the format of records: ISO 8601. */
  now(): string;
  people: Map<string, Person>;
  follows: Relation;
  blocks: Relation;
  circles: Map<string, Circle>;
  chats: Map<string, Chat>;
  messages: Map<string, Message>;
  attachments: Map<string, Attachment>;
  /** Newest last. */
  notifications: Notification[];
  files: Map<string, StoredFile>;
  posts: Posts;
  comments: Map<string, Comment>;
  /** Defers creating sample posts until posts or comments are first accessed, since many tests never need them. */
  fillPostsLater(fill: () => void): void;
}

export interface StoredFile {
  type: string;
  bytes: Uint8Array;
}

export function createData(getTime: () => number): Data {
  const lazyRecords = { posts: new Posts(), comments: new Map<string, Comment>() };
  const pendingFills: (() => void)[] = [];
  const getFilledRecords = () => {
    for (const fill of pendingFills.splice(0)) fill();
    return lazyRecords;
  };
  return {
    now: () => new Date(getTime()).toISOString(),
    people: new Map(),
    follows: new Relation(),
    blocks: new Relation(),
    circles: new Map(),
    chats: new Map(),
    messages: new Map(),
    attachments: new Map(),
    notifications: [],
    files: new Map(),
    get posts() {
      return getFilledRecords().posts;
    },
    get comments() {
      return getFilledRecords().comments;
    },
    fillPostsLater: (fill) => void pendingFills.push(fill),
  };
}
