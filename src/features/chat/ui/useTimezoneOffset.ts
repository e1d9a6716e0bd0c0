import { useSyncExternalStore } from 'react';
import { currentTime } from '../../../core/state/currentTime';

const getTimezoneOffset = () => new Date().getTimezoneOffset();

/** Returns `Date.getTimezoneOffset()`, and re-renders when the time zone or daylight saving time changes. */
export const useTimezoneOffset = (): number =>
  useSyncExternalStore(currentTime.subscribe, getTimezoneOffset, getTimezoneOffset);
