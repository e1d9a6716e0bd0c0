import { randomUUID } from 'node:crypto';
import type { Data } from './data.ts';
import type { Message } from './messages.ts';

export interface Chat {
  id: string;
  type: 'SINGLE' | 'CIRCLE' | 'GROUP';
  /** Of a group chat only: the others are named after their circle or the other person. */
  name: string;
  circleId?: string;
  /** Whoever has been in it longest comes first. */
  participants: Map<string, Participant>;
  /** Oldest first. */
  messages: Message[];
  /** Counts deleted ones too, so that a message's number is never used again. */
  messagesEver: number;
}

interface Participant {
  joinedAt: string;
  role: 'MEMBER' | 'MODERATOR' | 'DIRECTOR';
  isMuted: boolean;
  /** Number of the last message that this person has read. */
  readUpTo: number;
  /** Of a direct chat: it is off this person's list until the other one writes. */
  hasLeft?: boolean;
}

interface NewChat {
  id?: string;
  type: Chat['type'];
  name?: string;
  circleId?: string;
  /** Whoever makes a group chat comes first and directs it. */
  people: string[];
  joinedAt?: string;
}

export function addChat(data: Data, made: NewChat): Chat {
  const { id = randomUUID(), type, name = '', circleId, people, joinedAt = data.now() } = made;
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
    messagesEver: 0,
  };
  data.chats.set(id, chat);
  return chat;
}

/** The other one of a direct chat; a circle's or group's chat has no one other. */
export const otherIn = (chat: Chat, personId: string) =>
  chat.type === 'SINGLE' ? chat.participants.keys().find((id) => id !== personId) : undefined;

export function participantIn(chat: Chat, personId: string): Participant | undefined {
  const participant = chat.participants.get(personId);
  return participant?.hasLeft ? undefined : participant;
}

export const circleOfChat = (data: Data, { circleId }: Chat) => data.circles.get(circleId ?? '');

/** Messages of others that this person hasn't read. */
export function unreadCount(chat: Chat, personId: string): number {
  const read = participantIn(chat, personId)?.readUpTo ?? Infinity;
  let count = 0;
  // Whoever has read everything doesn't need the messages, which may not be written yet.
  if (read >= chat.messagesEver) return count;
  for (let i = chat.messages.length - 1; i >= 0; i--) {
    const message = chat.messages[i]!;
    if (message.number <= read) break;
    if (message.authorId !== personId) count++;
  }
  return count;
}

/** The chats of a person, and one more that is on no list any longer. */
export const chatsOf = (data: Data, personId: string, alsoId?: string): Chat[] =>
  [...data.chats.values()].filter((chat) => participantIn(chat, personId) || chat.id === alsoId);

export const lastMessageAt = ({ messages }: Chat) => messages.at(-1)?.createdAt ?? '';

/** Sorts the chat with the last message first. */
export const byLastMessage = (a: Chat, b: Chat) => lastMessageAt(b).localeCompare(lastMessageAt(a));

/** The direct chat of two people, made when there is none yet. */
export function directChatOf(data: Data, one: string, other: string): Chat {
  const isTheirs = ({ type, participants }: Chat) =>
    type === 'SINGLE' && participants.has(one) && participants.has(other);
  return data.chats.values().find(isTheirs) ?? addChat(data, { type: 'SINGLE', people: [one, other] });
}

/** Lets a person into a circle's or group's chat. What was said before counts as read. */
export function joinChat(chat: Chat, personId: string, joinedAt: string) {
  if (chat.participants.has(personId)) return;
  chat.participants.set(personId, {
    joinedAt,
    role: 'MEMBER',
    isMuted: false,
    readUpTo: chat.messagesEver,
  });
}

/** Takes a person out of a direct or group chat. */
export function leaveChat(chat: Chat, personId: string) {
  const leaver = chat.participants.get(personId);
  if (!leaver) return;
  if (chat.type === 'SINGLE') {
    leaver.hasLeft = true;
    leaver.readUpTo = chat.messagesEver;
    return;
  }
  chat.participants.delete(personId);
  const [next] = chat.participants.values();
  if (next && leaver.role === 'DIRECTOR') next.role = 'DIRECTOR';
}
