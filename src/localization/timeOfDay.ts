import { uses24HourClock } from '../core/device/locales';
import { asIfInUtc } from './asIfInUtc';
import type { Strings } from './textTable';

/** The hour and minute as a language writes them, on the clock that the device is set to. */
export const timeOfDay = (time: Date, { language }: Strings, uses24Hours = uses24HourClock()) =>
  formatOf(language, uses24Hours).format(asIfInUtc(time));

/** Making one takes longer than drawing a whole row of a list. */
const formats = new Map<string, Intl.DateTimeFormat>();

function formatOf(language: string, uses24Hours: boolean): Intl.DateTimeFormat {
  const key = `${language} ${uses24Hours}`;
  const known = formats.get(key);
  if (known) return known;
  const format = new Intl.DateTimeFormat(
    language,
    uses24Hours
      ? { hour: '2-digit', minute: '2-digit', hourCycle: 'h23', timeZone: 'UTC' }
      : { hour: 'numeric', minute: '2-digit', timeZone: 'UTC' },
  );
  formats.set(key, format);
  return format;
}
