import { useEffect, useState } from 'react';
import type { Post } from './post';
import { PostTimer } from './PostTimer';

/** Measures the time on screen of a view that shows this one post all its life: key the view by the post's id. */
export function usePostTimer(post: Post, isOnScreen: boolean) {
  const [{ start }] = useState(() => new PostTimer(post));
  useEffect(() => (isOnScreen ? start() : undefined), [isOnScreen, start]);
}
