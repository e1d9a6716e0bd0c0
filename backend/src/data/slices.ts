import { randomUUID } from 'node:crypto';
import { addChat, type Chat, joinChat, leaveChat } from './chats.ts';
import type { Circle } from './circles.ts';
import type { Data } from './data.ts';
import { declareState } from './declareState.ts';

/** A smaller group inside a circle. Its members are the participants of its chat, whose director owns the slice. */
export interface Slice {
  id: string;
  circleId: string;
  chatId: string;
  name: string;
  description: string;
  image: string;
  rules: string;
  isPrivate: boolean;
  isDiscoverable: boolean;
  /** The people who have asked to join, with the time of their request. */
  requests: Map<string, string>;
}

export const slicesOf = declareState(() => new Map<string, Slice>());

export function addSlice(
  data: Data,
  fields: Pick<Slice, 'circleId' | 'name'> & Partial<Slice>,
  people: string[],
): Slice {
  const { id = randomUUID(), chatId = randomUUID(), name } = fields;
  const slice: Slice = {
    description: '',
    image: '',
    rules: '',
    isPrivate: false,
    isDiscoverable: true,
    requests: new Map(),
    ...fields,
    id,
    chatId,
  };
  addChat(data, { id: chatId, type: 'GROUP', name, people });
  slicesOf(data).set(id, slice);
  return slice;
}

export const participantsOfSlice = (data: Data, { chatId }: Slice) => data.chats.get(chatId)!.participants;

export const sliceOfChat = (data: Data, chat: Chat) =>
  slicesOf(data)
    .values()
    .find(({ chatId }) => chatId === chat.id);

/** Returns true for the slice's owner, and for moderators and the director of the circle. */
export function mayManageSlice(data: Data, slice: Slice, personId: string): boolean {
  const role = data.circles.get(slice.circleId)?.members.get(personId)?.role ?? 'MEMBER';
  return role !== 'MEMBER' || participantsOfSlice(data, slice).get(personId)?.role === 'DIRECTOR';
}

/** Adds a person to a slice, and removes their request to join if there is one. */
export function joinSlice(data: Data, { requests, chatId }: Slice, personId: string) {
  requests.delete(personId);
  joinChat(data.chats.get(chatId)!, personId, data.now());
}

/** Removes a person who leaves a circle from all of its slices. */
export function leaveSlicesOfCircle(data: Data, circle: Circle, personId: string) {
  for (const slice of slicesOf(data).values()) {
    if (slice.circleId !== circle.id) continue;
    slice.requests.delete(personId);
    leaveChat(data.chats.get(slice.chatId)!, personId);
  }
}

/** The chats of a circle and of its slices. */
export const chatsOfCircle = (data: Data, { id, chatId }: Circle): Chat[] =>
  [
    chatId,
    ...slicesOf(data)
      .values()
      .filter(({ circleId }) => circleId === id)
      .map((slice) => slice.chatId),
  ].map((chat) => data.chats.get(chat)!);
