import type { FlashListRef } from '@shopify/flash-list';
import { useDeferredValue, useEffect, useRef } from 'react';
import { fetchPictures } from 'ombrel_ui_components/src/images/fetchPictures';
import { PaginatedPostList } from 'ombrel_ui_components/src/lists/PaginatedPostList';
import { useIsInFront } from 'ombrel_ui_components/src/visibility/useIsInFront';
import type { Id } from '../../../../core/paging';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { PostStore } from '../../domain/PostStore';
import type { PostList, PostRow, ReadingPlace } from '../../domain/PostList';
import { picturesOfPost } from './picturesOfPost';
import { PostView } from './PostView';
import type { PostLook } from './postViewProps';

/** Posts to swipe through, one to a screen. It stands where the list does, also when another pager has moved that on. */
export function PostPager({ posts, ...look }: PostLook & { posts: PostList }) {
  const { list } = useStore(posts.rows);
  const isInFront = useIsInFront();
  const pager = useRef<FlashListRef<PostRow>>(null);
  const shown = useRef(posts.place.value);
  const hasPosts = list.items.length > 0;

  useEffect(() => {
    if (!isInFront || !hasPosts) return undefined;
    const follow = (place: ReadingPlace) => {
      const { index, round } = shown.current;
      shown.current = place;
      if (place.index !== index || place.round !== round)
        void pager.current?.scrollToIndex({ index: place.index, animated: false });
    };
    follow(posts.place.value);
    posts.show(posts.place.value.index);
    return posts.place.subscribe(follow);
  }, [posts, isInFront, hasPosts]);

  return (
    <PaginatedPostList
      list={list}
      listRef={pager}
      firstPage={posts.place.value.index}
      keyOf={keyOf}
      onLoadMore={() => posts.loadMore()}
      onPageChanged={(index) => {
        if (!isInFront) return;
        shown.current = { ...shown.current, index };
        posts.show(index);
        fetchPicturesAfter(list.items, index);
      }}
      renderItem={({ postId }) => <ComingPost postId={postId} {...look} />}
    />
  );
}

/** Posts are drawn ahead of time, in small steps that leave room for the finger. */
function ComingPost({ postId, ...look }: PostLook & { postId: Id }) {
  const drawnId = useDeferredValue(postId, '');
  return drawnId !== '' && <PostView postId={drawnId} {...look} />;
}

/** The next post is drawn already; those behind it need their pictures by the time they are. */
function fetchPicturesAfter(rows: readonly PostRow[], index: number) {
  const posts = rows.slice(index + 2, index + 4).map(({ postId }) => locate(PostStore).get(postId));
  const pictures = posts.flatMap((post) => (post ? picturesOfPost(post.content) : []));
  if (pictures.length > 0) fetchPictures(pictures);
}

const keyOf = ({ key }: PostRow) => key;
