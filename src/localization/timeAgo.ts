import type { Strings } from './textTable';

const minute = 60;
const hour = 60 * minute;
const day = 24 * hour;
const month = 30 * day;
const year = 365 * day;

export interface TimeAgoOptions {
  now?: number;
  /** "1 day ago" instead of "Yesterday", and likewise for a month and a year. */
  isNumeric?: boolean;
}

/** Returns how long ago something was, in words, or "" for an invalid time. */
export function timeAgo(
  time: string,
  texts: Strings,
  { now = Date.now(), isNumeric }: TimeAgoOptions = {},
): string {
  const seconds = Math.max(0, Math.floor((now - Date.parse(time)) / 1000));
  const countOf = (unit: number) => Math.floor(seconds / unit);
  if (Number.isNaN(seconds)) return '';
  if (seconds < minute) return texts.secondsAgoText(seconds);
  if (seconds < 2 * minute) return texts.oneMinuteAgo;
  if (seconds < hour) return texts.minutesAgo(countOf(minute));
  if (seconds < day) return texts.hoursAgo(countOf(hour));
  if (seconds < 2 * day) return isNumeric ? texts.oneDayAgo : texts.yesterday;
  if (seconds < month) return texts.daysAgo(countOf(day));
  if (seconds < 2 * month) return isNumeric ? texts.oneMonthAgo : texts.monthAgo;
  if (seconds < year) return texts.monthsAgo(countOf(month));
  if (seconds < 2 * year) return isNumeric ? texts.oneYearAgo : texts.yearAgo;
  return texts.yearsAgo(countOf(year));
}
