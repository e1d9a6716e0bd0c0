import type { Id } from '../../../../core/paging';
import type { ChatMessage } from '../chatMessage';

/** A message as the list of an open chat shows it. */
export interface ChatMessageListItem {
  /** Stays the same when a sent message becomes a stored one. */
  readonly key: string;
  readonly message: ChatMessage;
  /** Written by the signed-in user, here or on another device. */
  readonly isMine: boolean;
  /** The newest in a run by one author, lowest on the screen. It has the avatar, a square corner and a larger gap. */
  readonly isFirst: boolean;
  /** In circle and group chats, the author's name is shown. */
  readonly inGroupConversation: boolean;
}

interface RowOptions {
  readonly keyOf: (message: ChatMessage) => string;
  readonly myId: Id;
  readonly inGroupConversation: boolean;
}

/** Unchanged rows stay the same objects, so that only changed ones re-render. */
const rowCache = new WeakMap<ChatMessage, ChatMessageListItem>();

/** Takes messages newest first, and returns their rows in screen order: newest last. */
export function buildMessageRows(
  messages: readonly ChatMessage[],
  { keyOf, myId, inGroupConversation }: RowOptions,
): readonly ChatMessageListItem[] {
  return messages
    .map((message, i) => {
      const isFirst = message.author.id !== messages[i - 1]?.author.id;
      const key = keyOf(message);
      const cachedRow = rowCache.get(message);
      if (cachedRow?.isFirst === isFirst && cachedRow.key === key) return cachedRow;
      const row = { key, message, isMine: message.author.id === myId, isFirst, inGroupConversation };
      rowCache.set(message, row);
      return row;
    })
    .reverse();
}
