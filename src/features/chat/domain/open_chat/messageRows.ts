import type { Id } from '../../../../core/paging';
import type { ChatMessage } from '../chatMessage';

/** A message as the list of an open chat shows it. */
export interface ChatMessageListItem {
  /** Stays when a message on its way becomes a stored one. */
  readonly key: string;
  readonly message: ChatMessage;
  /** Written by the signed-in user, here or on another device. */
  readonly isMine: boolean;
  /** The newest of a run of one author, the lowest on the screen: avatar, square corner and the larger gap are its. */
  readonly isFirst: boolean;
  /** In a circle's or group's chat the author is named. */
  readonly inGroupConversation: boolean;
}

interface Told {
  readonly keyOf: (message: ChatMessage) => string;
  readonly myId: Id;
  readonly inGroupConversation: boolean;
}

/** A row that stays the same is the same object, so only those that changed are drawn again. */
const made = new WeakMap<ChatMessage, ChatMessageListItem>();

/** Takes the messages newest first, answers their rows as they stand on the screen: newest last. */
export function buildMessageRows(
  messages: readonly ChatMessage[],
  { keyOf, myId, inGroupConversation }: Told,
): readonly ChatMessageListItem[] {
  return messages
    .map((message, i) => {
      const isFirst = message.author.id !== messages[i - 1]?.author.id;
      const key = keyOf(message);
      const known = made.get(message);
      if (known?.isFirst === isFirst && known.key === key) return known;
      const row = { key, message, isMine: message.author.id === myId, isFirst, inGroupConversation };
      made.set(message, row);
      return row;
    })
    .reverse();
}
