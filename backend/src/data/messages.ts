import { randomUUID } from 'node:crypto';
import type { Chat } from './chats.ts';
import type { Data } from './data.ts';
import type { LinkMetaData } from './posts.ts';

export interface Message {
  id: string;
  /** Position in the chat, starting at 1. */
  number: number;
  chatId: string;
  authorId: string;
  content: string;
  createdAt: string;
  repliedToId: string;
  attachmentIds: string[];
  component?: MessageComponent;
  previews: LinkPreview[];
  /** Who reacted with what. */
  reactions: Map<string, Set<string>>;
  /** A deleted message is no longer in its chat, but can still be the cursor of the next page. */
  isDeleted: boolean;
}

/** What a message shows besides its text. */
export type MessageComponent =
  | { type: 'CIRCLE_INVITE'; circleId: string; userId: string }
  | { type: 'GLITTER_BOMB'; senderId: string }
  | { type: 'POST'; postId: string };

export interface LinkPreview {
  id: string;
  status: 'LOADING' | 'SUCCESS' | 'ERROR';
  linkMetaData: LinkMetaData;
}

export type NewMessage = Pick<Message, 'authorId' | 'content'> & Partial<Message>;

export function addMessage(data: Data, chat: Chat, newMessage: NewMessage): Message {
  const message: Message = {
    repliedToId: '',
    attachmentIds: [],
    previews: [],
    reactions: new Map(),
    isDeleted: false,
    ...newMessage,
    id: newMessage.id ?? randomUUID(),
    createdAt: newMessage.createdAt ?? data.now(),
    number: ++chat.lastMessageNumber,
    chatId: chat.id,
  };
  chat.messages.push(message);
  data.messages.set(message.id, message);
  return message;
}

export function removeFromChat(chat: Chat, message: Message) {
  message.isDeleted = true;
  chat.messages.splice(chat.messages.indexOf(message), 1);
}

/** Adds or removes one person's reaction. Returns how many people now react this way. */
export function setMessageReaction(
  { reactions }: Message,
  personId: string,
  reaction: string,
  hasReacted: boolean,
) {
  const people = reactions.get(reaction) ?? new Set();
  if (hasReacted) people.add(personId);
  else people.delete(personId);
  if (people.size > 0) reactions.set(reaction, people);
  else reactions.delete(reaction);
  return people.size;
}
