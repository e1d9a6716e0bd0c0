import { useSyncExternalStore } from 'react';
import { minute } from '../../../core/state/minute';

const offset = () => new Date().getTimezoneOffset();

/** How many minutes the device's clock is from UTC, also once a journey or summer time has changed it. */
export const useClockOffset = (): number => useSyncExternalStore(minute.subscribe, offset, offset);
