import type { Strings } from './textTable';
import { timeAgo, type TimeAgoOptions } from './timeAgo';
import { timeOfDay } from './timeOfDay';

interface Options extends TimeAgoOptions {
  uses24Hours?: boolean;
}

/** When a chat's last message came: today's time, or how long ago; "" for a time that can't be read. */
export function messageTimeLabel(time: string, texts: Strings, options: Options = {}): string {
  const date = new Date(time);
  const isToday = date.toDateString() === new Date(options.now ?? Date.now()).toDateString();
  return isToday ? timeOfDay(date, texts, options.uses24Hours) : timeAgo(time, texts, options);
}
