import { useSyncExternalStore } from 'react';
import { currentTime } from '../../../core/state/currentTime';

const getToday = () => new Date().toDateString();

/** Returns today's date. Updates at midnight. */
export const useToday = (): string => useSyncExternalStore(currentTime.subscribe, getToday, getToday);
