import type { Strings } from '../../../../localization/textTable';

/** "today", "yesterday" or such as "dec 25". `today` is today's date as `toDateString` writes it. */
export function dayLabel(day: Date, today: string, texts: Strings): string {
  const yesterday = new Date(today);
  yesterday.setDate(yesterday.getDate() - 1);
  const label = () => {
    if (day.toDateString() === today) return texts.today;
    if (day.toDateString() === yesterday.toDateString()) return texts.yesterday;
    return day.toLocaleDateString(texts.language, { month: 'short', day: 'numeric' });
  };
  return label().toLocaleLowerCase(texts.language);
}
