import { useEffect } from 'react';
import { measureTimeInFront } from '../../../core/device/timeInFront';
import type { Id } from '../../../core/paging';
import { savePostScreenTime } from '../data/postsRepository';

/** Reports how long the comments on a post are on the screen. */
export function useCommentsTimer(postId: Id, isOnScreen: boolean) {
  useEffect(() => (isOnScreen ? startCommentsTimer(postId) : undefined), [postId, isOnScreen]);
}

const runningTimers = new Map<Id, { views: number; readonly stop: () => void }>();

/** Counts the time once, even if comments are shown twice: next to a full-screen video and on the post's page below. */
export function startCommentsTimer(postId: Id): () => void {
  const timer = runningTimers.get(postId) ?? { views: 0, stop: startMeasuring(postId) };
  runningTimers.set(postId, timer);
  timer.views += 1;
  return () => {
    timer.views -= 1;
    if (timer.views > 0) return;
    runningTimers.delete(postId);
    timer.stop();
  };
}

const startMeasuring = (postId: Id) =>
  measureTimeInFront((milliseconds) => void savePostScreenTime(postId, milliseconds, 'comments'));
