import { useDeferredValue } from 'react';
import { useStore } from '../../../../core/state/useStore';
import type { PostList } from '../../domain/PostList';

/** The posts to draw: the first ones at once, what comes in later in small steps, which leave room for the finger. */
export function usePostRows({ rows }: PostList) {
  const { list } = useStore(rows);
  const drawn = useDeferredValue(list);
  return drawn.items.length > 0 ? drawn : list;
}
