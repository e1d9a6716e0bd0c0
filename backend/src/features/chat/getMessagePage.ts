import type { Chat } from '../../data/chats.ts';
import type { Data } from '../../data/data.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';

/** Returns a page of messages, newest first. The cursor may be a message that was deleted since the last page. */
export function getMessagePage(data: Data, { id, messages }: Chat, cursor?: Cursor | null) {
  const cursorMessage = data.messages.get(cursor?.id ?? '');
  const allMessages =
    cursorMessage?.isDeleted && cursorMessage.chatId === id ? [...messages, cursorMessage] : [...messages];
  return pageOf(
    allMessages.sort((a, b) => b.number - a.number),
    cursor,
  );
}
