import { useEffect } from 'react';
import { measureTimeInFront } from '../../../core/device/timeInFront';
import type { Id } from '../../../core/paging';
import { savePostScreenTime } from '../data/postsRepository';

/** Reports how long the comments on a post are on the screen. */
export function useCommentsTimer(postId: Id, isOnScreen: boolean) {
  useEffect(() => {
    if (!isOnScreen) return undefined;
    return measureTimeInFront((milliseconds) => void savePostScreenTime(postId, milliseconds, 'comments'));
  }, [postId, isOnScreen]);
}
