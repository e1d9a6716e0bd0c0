import type { ChatMessage } from '../../domain/chatMessage';
import type { ChatMessageListItem } from '../../domain/open_chat/messageRows';

/** The day on which the messages below it were sent. */
interface DayEntry {
  readonly key: string;
  /** As `toDateString` writes it. */
  readonly day: string;
}

export type ChatEntry = DayEntry | ChatMessageListItem;

/** Reading thousands of times with every new message would be felt. After a journey they are other days. */
let daysOf = new WeakMap<ChatMessage, string>();
let clockOffset = 0;

function dayOf(message: ChatMessage): string {
  const known = daysOf.get(message);
  if (known !== undefined) return known;
  const time = new Date(message.createdAt);
  const day = Number.isNaN(time.getTime()) ? '' : time.toDateString();
  daysOf.set(message, day);
  return day;
}

/**
 * Puts each day above its messages. Where older messages are still to come, the day of the first row may have begun
 * before it.
 */
export function withDays(rows: readonly ChatMessageListItem[], hasOlder: boolean): ChatEntry[] {
  const offset = new Date().getTimezoneOffset();
  if (offset !== clockOffset) daysOf = new WeakMap();
  clockOffset = offset;
  let before = hasOlder && rows[0] ? dayOf(rows[0].message) : '';
  return rows.flatMap<ChatEntry>((row) => {
    const day = dayOf(row.message);
    if (day === before || day === '') return [row];
    before = day;
    return [{ key: `day of ${row.key}`, day }, row];
  });
}
