import { useSyncExternalStore } from 'react';
import { currentTime } from '../../../core/state/currentTime';

const getUtcOffset = () => new Date().getTimezoneOffset();

/** Returns the device's UTC offset in minutes. Updates when the time zone or daylight saving time changes. */
export const useUtcOffset = (): number =>
  useSyncExternalStore(currentTime.subscribe, getUtcOffset, getUtcOffset);
