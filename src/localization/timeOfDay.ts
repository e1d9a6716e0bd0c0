import { uses24HourClock } from '../core/device/locales';
import { shiftToUtc } from './shiftToUtc';
import type { Strings } from './textTable';

/** Formats the hour and minute for a language, with the device's 12-hour or 24-hour clock. */
export const timeOfDay = (time: Date, { language }: Strings, uses24Hours = uses24HourClock()) =>
  formatOf(language, uses24Hours).format(shiftToUtc(time));

/** A cache, since creating a format takes longer than rendering a row of a list. */
const formats = new Map<string, Intl.DateTimeFormat>();

function formatOf(language: string, uses24Hours: boolean): Intl.DateTimeFormat {
  const key = `${language} ${uses24Hours}`;
  const cachedFormat = formats.get(key);
  if (cachedFormat) return cachedFormat;
  const format = new Intl.DateTimeFormat(
    language,
    uses24Hours
      ? { hour: '2-digit', minute: '2-digit', hourCycle: 'h23', timeZone: 'UTC' }
      : { hour: 'numeric', minute: '2-digit', timeZone: 'UTC' },
  );
  formats.set(key, format);
  return format;
}
