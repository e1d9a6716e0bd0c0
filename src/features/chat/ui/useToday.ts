import { useSyncExternalStore } from 'react';
import { minute } from '../../../core/state/minute';

const today = () => new Date().toDateString();

/** Returns today's date. Updates at midnight. */
export const useToday = (): string => useSyncExternalStore(minute.subscribe, today, today);
