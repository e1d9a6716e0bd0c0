import { useState } from 'react';
import { currentTime } from '../core/state/currentTime';
import { useStore } from '../core/state/useStore';
import { useStrings } from './strings';
import { timeAgo } from './timeAgo';

/** Returns how long ago something was, and updates it while the page is open. */
export function useTimeAgo(time: string): string {
  const [firstShownAt] = useState(Date.now);
  return timeAgo(time, useStrings(), { now: Math.max(firstShownAt, useStore(currentTime)) });
}
