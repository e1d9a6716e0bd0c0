import { randomUUID } from 'node:crypto';
import type { Data } from './data.ts';
import type { Message } from './messages.ts';

export interface Chat {
  id: string;
  type: 'SINGLE' | 'CIRCLE' | 'GROUP';
  /** Only for group chats. Other chats are named after their circle or the other person. */
  name: string;
  circleId?: string;
  /** By user id, in the order of joining. */
  participants: Map<string, Participant>;
  /** Oldest first. */
  messages: Message[];
  /** Counts all messages, including deleted ones, so that a message's number is never reused. */
  lastMessageNumber: number;
}

interface Participant {
  joinedAt: string;
  role: 'MEMBER' | 'MODERATOR' | 'DIRECTOR';
  isMuted: boolean;
  /** Number of the last message that this person has read. */
  readUpTo: number;
  /** Only for direct chats: hides the chat from this person's list until the other person writes. */
  hasLeft?: boolean;
}

interface NewChat {
  id?: string;
  type: Chat['type'];
  name?: string;
  circleId?: string;
  /** The first person becomes the director of a group chat. */
  people: string[];
  joinedAt?: string;
}

export function addChat(data: Data, newChat: NewChat): Chat {
  const { id = randomUUID(), type, name = '', circleId, people, joinedAt = data.now() } = newChat;
  const participants = people.map((personId, i): [string, Participant] => [
    personId,
    { joinedAt, role: type === 'GROUP' && i === 0 ? 'DIRECTOR' : 'MEMBER', isMuted: false, readUpTo: 0 },
  ]);
  const chat = {
    id,
    type,
    name,
    circleId,
    participants: new Map(participants),
    messages: [],
    lastMessageNumber: 0,
  };
  data.chats.set(id, chat);
  return chat;
}

/** Returns the id of the other person in a direct chat; undefined for circle and group chats. */
export const otherParticipantId = (chat: Chat, personId: string) =>
  chat.type === 'SINGLE' ? chat.participants.keys().find((id) => id !== personId) : undefined;

export function findParticipant(chat: Chat, personId: string): Participant | undefined {
  const participant = chat.participants.get(personId);
  return participant?.hasLeft ? undefined : participant;
}

export const circleOfChat = (data: Data, { circleId }: Chat) => data.circles.get(circleId ?? '');

/** Counts the messages of others that this person hasn't read. */
export function countUnread(chat: Chat, personId: string): number {
  const readUpTo = findParticipant(chat, personId)?.readUpTo ?? Infinity;
  let count = 0;
  // Return early if everything is read: accessing `messages` may create a sample chat's messages first.
  if (readUpTo >= chat.lastMessageNumber) return count;
  for (let i = chat.messages.length - 1; i >= 0; i--) {
    const message = chat.messages[i]!;
    if (message.number <= readUpTo) break;
    if (message.authorId !== personId) count++;
  }
  return count;
}

/** Returns a person's chats, plus the chat with `alsoId` even if the person has left it. */
export const chatsOf = (data: Data, personId: string, alsoId?: string): Chat[] =>
  [...data.chats.values()].filter((chat) => findParticipant(chat, personId) || chat.id === alsoId);

export const lastMessageAt = ({ messages }: Chat) => messages.at(-1)?.createdAt ?? '';

/** Sorts chats by their last message, newest first. */
export const byLastMessage = (a: Chat, b: Chat) => lastMessageAt(b).localeCompare(lastMessageAt(a));

/** Returns the direct chat of two people, or creates it. */
export function getOrCreateDirectChat(data: Data, one: string, other: string): Chat {
  const isTheirs = ({ type, participants }: Chat) =>
    type === 'SINGLE' && participants.has(one) && participants.has(other);
  return data.chats.values().find(isTheirs) ?? addChat(data, { type: 'SINGLE', people: [one, other] });
}

/** Adds a person to a circle's or group's chat. Earlier messages count as read. */
export function joinChat(chat: Chat, personId: string, joinedAt: string) {
  if (chat.participants.has(personId)) return;
  chat.participants.set(personId, {
    joinedAt,
    role: 'MEMBER',
    isMuted: false,
    readUpTo: chat.lastMessageNumber,
  });
}

/** Removes a person from a direct or group chat. A group's director is succeeded by its longest-standing member. */
export function leaveChat(chat: Chat, personId: string) {
  const leaver = chat.participants.get(personId);
  if (!leaver) return;
  if (chat.type === 'SINGLE') {
    leaver.hasLeft = true;
    leaver.readUpTo = chat.lastMessageNumber;
    return;
  }
  chat.participants.delete(personId);
  const [successor] = chat.participants.values();
  if (successor && leaver.role === 'DIRECTOR') successor.role = 'DIRECTOR';
}
