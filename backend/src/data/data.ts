import type { Chat, Message } from './chats.ts';
import type { Circle } from './circles.ts';
import type { Notification } from './notifications.ts';
import type { Person } from './people.ts';
import { Relation } from './Relation.ts';

/** Everything that one back end remembers. Each start has its own. */
export interface Data {
  /** Time of this back end, as it stands in records. */
  now(): string;
  people: Map<string, Person>;
  follows: Relation;
  blocks: Relation;
  circles: Map<string, Circle>;
  chats: Map<string, Chat>;
  messages: Map<string, Message>;
  /** Newest last. */
  notifications: Notification[];
  files: Map<string, StoredFile>;
}

export interface StoredFile {
  type: string;
  bytes: Uint8Array;
}

export const createData = (time: () => number): Data => ({
  now: () => new Date(time()).toISOString(),
  people: new Map(),
  follows: new Relation(),
  blocks: new Relation(),
  circles: new Map(),
  chats: new Map(),
  messages: new Map(),
  notifications: [],
  files: new Map(),
});
