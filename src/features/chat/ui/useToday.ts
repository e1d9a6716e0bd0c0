import { useSyncExternalStore } from 'react';
import { minute } from '../../../core/state/minute';

const today = () => new Date().toDateString();

/** Today's date, also when it turns midnight. */
export const useToday = (): string => useSyncExternalStore(minute.subscribe, today, today);
