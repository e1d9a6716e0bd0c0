import { randomUUID } from 'node:crypto';
import type { Data } from './data.ts';

export interface Chat {
  id: string;
  type: 'SINGLE' | 'CIRCLE' | 'GROUP';
  /** Of a group chat only: the others are named after their circle or the other person. */
  name: string;
  circleId?: string;
  participants: Map<string, Participant>;
  /** Oldest first. */
  messages: Message[];
  /** Counts deleted ones too, so that a message's number is never used again. */
  messagesEver: number;
}

export interface Participant {
  joinedAt: string;
  role: 'MEMBER' | 'MODERATOR' | 'DIRECTOR';
  isMuted: boolean;
  /** Number of the last message that this person has read. */
  readUpTo: number;
}

export interface Message {
  id: string;
  number: number;
  chatId: string;
  authorId: string;
  content: string;
  createdAt: string;
  repliedToId?: string;
  /** Who reacted with what. */
  reactions: Map<string, Set<string>>;
}

export function addMessage(
  data: Data,
  chat: Chat,
  written: Pick<Message, 'authorId' | 'content' | 'repliedToId'> & { id?: string; createdAt?: string },
): Message {
  const message = {
    id: written.id ?? randomUUID(),
    number: ++chat.messagesEver,
    chatId: chat.id,
    authorId: written.authorId,
    content: written.content,
    createdAt: written.createdAt ?? data.now(),
    repliedToId: written.repliedToId,
    reactions: new Map(),
  };
  chat.messages.push(message);
  data.messages.set(message.id, message);
  const author = chat.participants.get(message.authorId);
  if (author) author.readUpTo = message.number;
  return message;
}

export function unreadCount(chat: Chat, personId: string): number {
  const read = chat.participants.get(personId)?.readUpTo ?? Infinity;
  let count = 0;
  for (let i = chat.messages.length - 1; i >= 0; i--) {
    const message = chat.messages[i]!;
    if (message.number <= read) break;
    if (message.authorId !== personId) count++;
  }
  return count;
}

/** Direct and group chats are for their participants, the chat of a private circle for its members. */
export function canReadChat(data: Data, chat: Chat, personId: string): boolean {
  if (chat.participants.has(personId)) return true;
  const circle = data.circles.get(chat.circleId ?? '');
  return circle !== undefined && circle.visibility !== 'PRIVATE' && !circle.banned.has(personId);
}
