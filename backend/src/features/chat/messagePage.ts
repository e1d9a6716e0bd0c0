import type { Chat } from '../../data/chats.ts';
import type { Data } from '../../data/data.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';

/** Messages of a chat, newest first. One that was deleted since still marks the end of its page for the next one. */
export function messagePage(data: Data, { id, messages }: Chat, cursor?: Cursor | null) {
  const mark = data.messages.get(cursor?.id ?? '');
  const listed = mark?.isDeleted && mark.chatId === id ? [...messages, mark] : [...messages];
  return pageOf(
    listed.sort((a, b) => b.number - a.number),
    cursor,
  );
}
