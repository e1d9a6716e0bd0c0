import { asIfInUtc } from '../../../../localization/asIfInUtc';
import type { Strings } from '../../../../localization/textTable';

/**
 * "today", "yesterday" or such as "dec 25", in lower case as most English texts here; "25. Dez." keeps its capital.
 * `today` is today's date as `toDateString` writes it.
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
  return formatOf(texts.language).format(asIfInUtc(day));
}

/** Making one takes longer than drawing the label. */
const formats = new Map<string, Intl.DateTimeFormat>();

function formatOf(language: string): Intl.DateTimeFormat {
  const format =
    formats.get(language) ??
    new Intl.DateTimeFormat(language, { month: 'short', day: 'numeric', timeZone: 'UTC' });
  formats.set(language, format);
  return format;
}
