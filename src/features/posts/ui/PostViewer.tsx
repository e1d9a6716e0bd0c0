import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { NoStatusBar } from 'ombrel_ui_components/src/bars/SystemBarsStyle';
import { OmbrelRefreshable } from 'ombrel_ui_components/src/lists/OmbrelRefreshable';
import { postOverlayTheme } from 'ombrel_ui_components/src/posts/postShapes';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useIsPageFocused } from 'ombrel_ui_components/src/visibility/useIsPageFocused';
import { useClosePage } from '../../../core/navigation/navigation';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStore } from '../../../core/state/useStore';
import type { PostList } from '../domain/PostList';
import type { PostPlace } from '../domain/postPlace';
import { usePost } from '../domain/PostStore';
import { SortedPostList } from '../domain/SortedPostList';
import { PostSorting } from './PostSorting';
import { PostTopBar } from './PostTopBar';
import { PostViewerPresenter } from './PostViewerPresenter';
import { PostPager } from './shared/PostPager';

/** Shows the posts of a list in full screen. The bar at the top belongs to the post in view. */
export default function PostViewer({ posts, openedFrom }: { posts: PostList; openedFrom: PostPlace }) {
  const [, presenter] = usePresenter(PostViewerPresenter, posts);
  const { items, pageInfo } = useStore(posts.rows).list;
  const post = usePost(items[useStore(posts.indexInView)]?.postId ?? '');
  const isFromFeed = openedFrom === 'feed';
  const isInFront = useIsPageFocused();
  const [barHeight, setBarHeight] = useState(0);
  const close = useEffectEvent(useClosePage());
  const isListEmpty = items.length === 0 && !pageInfo.hasNextPage;
  useEffect(() => {
    // If no posts are left, the page below explains why.
    if (isInFront && isListEmpty) close();
  }, [isInFront, isListEmpty]);
  const overlay = post ? postOverlayTheme(post) : 'dark';
  const content = (
    <>
      <View style={styles.bar} onLayout={({ nativeEvent }) => setBarHeight(nativeEvent.layout.height)}>
        <PostTopBar
          post={post}
          overlay={overlay}
          offersDeletion={!isFromFeed}
          sorting={posts instanceof SortedPostList && <PostSorting posts={posts} overlay={overlay} />}
        />
      </View>
      <PostPager posts={posts} shownIn="viewer" topInset={barHeight} />
    </>
  );
  // A viewer for a single post has nothing to refresh.
  const canRefresh = !isFromFeed && (items.length > 1 || pageInfo.hasNextPage);

  return (
    <View style={[styles.page, overlay === 'light' && styles.dark]}>
      {isInFront && isFromFeed && <NoStatusBar />}
      {canRefresh ? (
        <OmbrelRefreshable onRefresh={presenter.refresh} displacement={barHeight} hasButtonInBar>
          {content}
        </OmbrelRefreshable>
      ) : (
        content
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  dark: { backgroundColor: '#000000' },
  // Drawn above the posts, and before them in the focus order.
  bar: { position: 'absolute', zIndex: 1, top: 0, left: 0, right: 0, pointerEvents: 'box-none' },
});
