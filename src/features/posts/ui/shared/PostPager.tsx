import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef } from 'react';
import { useIsInFront } from 'ombrel_ui_components/src/bars/pageNavigation';
import { PaginatedPostList } from 'ombrel_ui_components/src/lists/PaginatedPostList';
import { useStore } from '../../../../core/state/useStore';
import type { PostList, PostRow } from '../../domain/PostList';
import { PostView } from './PostView';
import type { PostPlace } from './postViewProps';

type Props = {
  posts: PostList;
  place: PostPlace;
  /** What lies over the upper edge of each post. */
  topRoom?: number;
  onOpen?: () => void;
};

/** Posts to swipe through, one to a screen. It stands where the list does, also when another pager has moved that on. */
export function PostPager({ posts, ...look }: Props) {
  const { list } = useStore(posts.rows);
  const { index, round } = useStore(posts.place);
  const isInFront = useIsInFront();
  const pager = useRef<FlashListRef<PostRow>>(null);
  const shown = useRef({ index, round });
  const hasPosts = list.items.length > 0;

  useEffect(() => {
    if (isInFront && hasPosts) posts.show(posts.place.value.index);
  }, [posts, isInFront, hasPosts]);

  useEffect(() => {
    if (!isInFront || (shown.current.index === index && shown.current.round === round)) return;
    shown.current = { index, round };
    void pager.current?.scrollToIndex({ index, animated: false });
  }, [isInFront, index, round]);

  return (
    <PaginatedPostList
      list={list}
      listRef={pager}
      firstPage={index}
      keyOf={keyOf}
      onLoadMore={() => posts.loadMore()}
      onPageChanged={(page) => {
        if (!isInFront) return;
        shown.current = { ...shown.current, index: page };
        posts.show(page);
      }}
      renderItem={({ postId }) => <PostView postId={postId} {...look} />}
    />
  );
}

const keyOf = ({ key }: PostRow) => key;
