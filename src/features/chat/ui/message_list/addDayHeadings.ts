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
let dayCache = new WeakMap<ChatMessage, string>();
let cachedTimezoneOffset = 0;

function dayOf(message: ChatMessage): string {
  const cachedDay = dayCache.get(message);
  if (cachedDay !== undefined) return cachedDay;
  const time = new Date(message.createdAt);
  const day = Number.isNaN(time.getTime()) ? '' : time.toDateString();
  dayCache.set(message, day);
  return day;
}

/**
 * Adds a heading above the messages of each day. If older messages can still load, the first row gets none, as its day
 * may have begun earlier.
 */
export function addDayHeadings(rows: readonly ChatMessageListItem[], hasOlder: boolean): ChatEntry[] {
  const timezoneOffset = new Date().getTimezoneOffset();
  if (timezoneOffset !== cachedTimezoneOffset) dayCache = new WeakMap();
  cachedTimezoneOffset = timezoneOffset;
  let previousDay = hasOlder && rows[0] ? dayOf(rows[0].message) : '';
  return rows.flatMap<ChatEntry>((row) => {
    const day = dayOf(row.message);
    if (day === previousDay || day === '') return [row];
    previousDay = day;
    return [{ key: `day of ${row.key}`, day }, row];
  });
}
