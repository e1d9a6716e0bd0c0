import type { ChatMessage } from '../../domain/chatMessage';
import type { ChatMessageListItem } from '../../domain/open_chat/messageRows';

/** The heading above the messages of a day. */
interface DayEntry {
  readonly key: string;
  /** In the format of `toDateString`. */
  readonly day: string;
}

export type ChatEntry = DayEntry | ChatMessageListItem;

/** Cached, as parsing thousands of dates for each new message would be slow. Cleared if the time zone changes. */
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
 * Adds a heading above the messages of each day. If older messages can still load, the first row gets none, as its day
 * may have begun earlier.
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
