import { useDeferredValue } from 'react';
import { useStore } from '../../../../core/state/useStore';
import type { PostList } from '../../domain/PostList';

/** Returns the posts to render: the first ones at once, later ones with low priority, to keep the app responsive. */
export function usePostRows({ rows }: PostList) {
  const { list } = useStore(rows);
  const deferredList = useDeferredValue(list);
  return deferredList.items.length > 0 ? deferredList : list;
}
