import { useSyncExternalStore } from 'react';
import { minute } from '../../../core/state/minute';

const offset = () => new Date().getTimezoneOffset();

/** Returns the device's UTC offset in minutes. Updates when the time zone or daylight saving time changes. */
export const useClockOffset = (): number => useSyncExternalStore(minute.subscribe, offset, offset);
