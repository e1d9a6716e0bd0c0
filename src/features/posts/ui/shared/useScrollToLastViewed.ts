import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, type RefObject } from 'react';
import { useIsPageFocused } from 'ombrel_ui_components/src/visibility/useIsPageFocused';
import type { PostList, PostRow } from '../../domain/PostList';

/**
 * When the viewer closes, scrolls the list below to the post that was last in view there. If the user hasn't swiped,
 * the list doesn't move. `topRoom` is the height that a bar covers at the top of the list.
 */
export function useScrollToLastViewed(
  posts: PostList,
  list: RefObject<FlashListRef<PostRow> | null>,
  topRoom = 0,
) {
  const isInFront = useIsPageFocused();
  const left = useRef(positionIn(posts));
  useEffect(() => {
    if (!isInFront) return () => {};
    const { index, key } = positionIn(posts);
    // New posts above change only the index, and reloading the list changes only the keys. A swipe changes both.
    const hasSwiped = index !== left.current.index && key !== left.current.key;
    if (hasSwiped && list.current && !isWhole(list.current, index, topRoom))
      void list.current.scrollToIndex({ index, animated: false, viewOffset: -topRoom });
    return () => {
      left.current = positionIn(posts);
    };
  }, [posts, isInFront, list, topRoom]);
}

const positionIn = ({ indexInView, keyInView }: PostList) => ({ index: indexInView.value, key: keyInView });

function isWhole(list: FlashListRef<PostRow>, index: number, topRoom: number): boolean {
  const row = list.getLayout(index);
  if (!row) return false;
  const top = row.y + list.getFirstItemOffset() - list.getAbsoluteLastScrollOffset();
  return top >= topRoom && top + row.height <= list.getWindowSize().height;
}
