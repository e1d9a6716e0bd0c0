import { shiftToUtc } from '../../../../localization/shiftToUtc';
import type { Strings } from '../../../../localization/textTable';

/**
 * Returns "today", "yesterday" or a date such as "dec 25". Only English is in lower case, like most English texts of
 * the app. `today` is today's date in the format of `toDateString`.
 */
export function dayLabel(day: Date, today: string, texts: Strings): string {
  const label = labelOf(day, today, texts);
  return texts.language === 'en' ? label.toLowerCase() : label;
}

function labelOf(day: Date, today: string, texts: Strings): string {
  const yesterday = new Date(today);
  yesterday.setDate(yesterday.getDate() - 1);
  if (day.toDateString() === today) return texts.today;
  if (day.toDateString() === yesterday.toDateString()) return texts.yesterday;
  return formatOf(texts.language).format(shiftToUtc(day));
}

/** Cached: creating a format takes longer than rendering the label. */
const formats = new Map<string, Intl.DateTimeFormat>();

function formatOf(language: string): Intl.DateTimeFormat {
  const format =
    formats.get(language) ??
    new Intl.DateTimeFormat(language, { month: 'short', day: 'numeric', timeZone: 'UTC' });
  formats.set(language, format);
  return format;
}
