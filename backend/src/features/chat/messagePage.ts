import type { Chat } from '../../data/chats.ts';
import type { Data } from '../../data/data.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';

/** Returns a page of messages, newest first. The cursor may be a message that was deleted since the last page. */
export function messagePage(data: Data, { id, messages }: Chat, cursor?: Cursor | null) {
  const mark = data.messages.get(cursor?.id ?? '');
  const listed = mark?.isDeleted && mark.chatId === id ? [...messages, mark] : [...messages];
  return pageOf(
    listed.sort((a, b) => b.number - a.number),
    cursor,
  );
}
