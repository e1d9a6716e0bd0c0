import type { Strings } from './textTable';
import { timeAgo, type TimeAgoOptions } from './timeAgo';
import { timeOfDay } from './timeOfDay';

interface Options extends TimeAgoOptions {
  uses24Hours?: boolean;
}

/** The label for a chat's last message: its time if it's from today, otherwise how long ago. "" for an invalid time. */
export function messageTimeLabel(time: string, texts: Strings, options: Options = {}): string {
  const date = new Date(time);
  const isToday = date.toDateString() === new Date(options.now ?? Date.now()).toDateString();
  return isToday ? timeOfDay(date, texts, options.uses24Hours) : timeAgo(time, texts, options);
}
