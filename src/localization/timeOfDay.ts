import { uses24HourClock } from '../core/device/locales';
import type { Strings } from './textTable';

/** The hour and minute as a language writes them, on the clock that the device is set to. */
export const timeOfDay = (time: Date, { language }: Strings, uses24Hours = uses24HourClock()) =>
  time.toLocaleTimeString(
    language,
    uses24Hours
      ? { hour: '2-digit', minute: '2-digit', hourCycle: 'h23' }
      : { hour: 'numeric', minute: '2-digit' },
  );
