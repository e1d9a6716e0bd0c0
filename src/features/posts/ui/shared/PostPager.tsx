import type { FlashListRef } from '@shopify/flash-list';
import { useDeferredValue, useEffect, useRef } from 'react';
import { fetchPictures } from 'ombrel_ui_components/src/images/fetchPictures';
import { PaginatedPostList } from 'ombrel_ui_components/src/lists/PaginatedPostList';
import { useIsPageFocused } from 'ombrel_ui_components/src/visibility/useIsPageFocused';
import type { Id } from '../../../../core/paging';
import { useStore } from '../../../../core/state/useStore';
import { locate } from '../../../../dependency_injection/locator';
import { PostStore } from '../../domain/PostStore';
import type { PostList, PostRow } from '../../domain/PostList';
import { picturesOfPost } from '../post/picturesOfPost';
import { PostView } from '../post/PostView';
import type { PostLayoutProps } from '../post/postViewProps';
import { preloadShareSheet } from '../share/sharePost';

/** Posts to swipe through, one per screen. Follows the list's current post when another pager changes it. */
export function PostPager({ posts, ...layout }: PostLayoutProps & { posts: PostList }) {
  const { list } = useStore(posts.rows);
  const isInFront = useIsPageFocused();
  const pager = useRef<FlashListRef<PostRow>>(null);
  /** The index that this pager shows. */
  const pagerIndex = useRef(posts.indexInView.value);
  // Changes when another post comes into view without a swipe: after a refresh, or after a deletion.
  const { keyInView } = posts;

  useEffect(() => {
    if (!isInFront || keyInView === undefined) return undefined;
    const scrollTo = (index: number) => {
      if (index !== pagerIndex.current) void pager.current?.scrollToIndex({ index, animated: false });
      pagerIndex.current = index;
    };
    scrollTo(posts.indexInView.value);
    // Wait before counting a view: if a deep link opened the app, its page covers this one at once.
    const viewTimer = setTimeout(() => posts.setInView(posts.indexInView.value), 100);
    const unsubscribe = posts.indexInView.subscribe(scrollTo);
    return () => {
      clearTimeout(viewTimer);
      unsubscribe();
    };
  }, [posts, isInFront, keyInView]);

  useEffect(() => {
    const preloadTimer = setTimeout(preloadShareSheet, 2000);
    return () => clearTimeout(preloadTimer);
  }, []);

  const firstKey = list.items[0]?.key;
  const previousFirstKey = useRef(firstKey);
  useEffect(() => {
    const hasNewFirstPost = previousFirstKey.current && firstKey !== previousFirstKey.current;
    previousFirstKey.current = firstKey;
    if (!hasNewFirstPost) return undefined;
    // When a post is inserted above, the list keeps its scroll position and has to be scrolled to the post in view.
    // This needs a timeout: phones restore the position only after this effect, and would undo an earlier scroll.
    const scrollTimer = setTimeout(
      () => void pager.current?.scrollToIndex({ index: posts.indexInView.value, animated: false }),
    );
    return () => clearTimeout(scrollTimer);
  }, [posts, firstKey]);

  return (
    <PaginatedPostList
      list={list}
      listRef={pager}
      initialIndex={posts.indexInView.value}
      keyOf={keyOf}
      onLoadMore={() => posts.loadMore()}
      onIndexChanged={(index) => {
        if (!isInFront) return;
        pagerIndex.current = index;
        posts.setInView(index);
        preloadPicturesAfter(list.items, index);
      }}
      renderItem={({ postId }, index) => (
        <DeferredPost postId={postId} isInView={index === posts.indexInView.value} {...layout} />
      )}
    />
  );
}

/**
 * Renders posts ahead of time with low priority, so that the app keeps responding to touches. The first post in view
 * renders at once, because otherwise it would wait for its neighbors too.
 */
function DeferredPost({ postId, isInView, ...layout }: PostLayoutProps & { postId: Id; isInView: boolean }) {
  const renderedId = useDeferredValue(postId, isInView ? postId : '');
  return renderedId !== '' && <PostView postId={renderedId} {...layout} />;
}

/** Preloads the pictures of the posts after the next one, which is already rendered. */
function preloadPicturesAfter(rows: readonly PostRow[], index: number) {
  const posts = rows.slice(index + 2, index + 4).map(({ postId }) => locate(PostStore).get(postId));
  const pictures = posts.flatMap((post) => (post ? picturesOfPost(post.content) : []));
  if (pictures.length > 0) fetchPictures(pictures);
}

const keyOf = ({ key }: PostRow) => key;
