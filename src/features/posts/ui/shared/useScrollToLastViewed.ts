import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, type RefObject } from 'react';
import { useIsPageFocused } from 'ombrel_ui_components/src/visibility/useIsPageFocused';
import type { PostList, PostRow } from '../../domain/PostList';

/**
 * When the viewer closes, scrolls the list below to the post that was last in view there. If the user hasn't swiped,
 * the list doesn't move. `topInset` is the height that a bar covers at the top of the list.
 */
export function useScrollToLastViewed(
  posts: PostList,
  list: RefObject<FlashListRef<PostRow> | null>,
  topInset = 0,
) {
  const isInFront = useIsPageFocused();
  const lastPosition = useRef(currentPosition(posts));
  useEffect(() => {
    if (!isInFront) return () => {};
    const { index, key } = currentPosition(posts);
    // New posts above change only the index, and reloading the list changes only the keys. A swipe changes both.
    const hasSwiped = index !== lastPosition.current.index && key !== lastPosition.current.key;
    if (hasSwiped && list.current && !isFullyVisible(list.current, index, topInset))
      void list.current.scrollToIndex({ index, animated: false, viewOffset: -topInset });
    return () => {
      lastPosition.current = currentPosition(posts);
    };
  }, [posts, isInFront, list, topInset]);
}

const currentPosition = ({ indexInView, keyInView }: PostList) => ({
  index: indexInView.value,
  key: keyInView,
});

function isFullyVisible(list: FlashListRef<PostRow>, index: number, topInset: number): boolean {
  const row = list.getLayout(index);
  if (!row) return false;
  const top = row.y + list.getFirstItemOffset() - list.getAbsoluteLastScrollOffset();
  return top >= topInset && top + row.height <= list.getWindowSize().height;
}
