import { useState } from 'react';
import { minute } from '../core/state/minute';
import { useStore } from '../core/state/useStore';
import { useStrings } from './strings';
import { timeAgo } from './timeAgo';

/** How long ago something was. It stays true however long the page is open. */
export function useTimeAgo(time: string): string {
  const [firstShown] = useState(Date.now);
  return timeAgo(time, useStrings(), { now: Math.max(firstShown, useStore(minute)) });
}
