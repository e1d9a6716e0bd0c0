import type { FlashListRef } from '@shopify/flash-list';
import { useRef, type ReactElement } from 'react';
import { StyleSheet } from 'react-native';
import { PlainView } from 'ombrel_ui_components/src/layout/PlainView';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../../core/paging';
import { openViewer } from '../../../domain/openViewer';
import type { PostList, PostRow } from '../../../domain/PostList';
import type { PostPlace } from '../../../domain/postPlace';
import { useScrollToLastViewed } from '../useScrollToLastViewed';
import { usePostRows } from '../usePostRows';
import { PostCard } from './PostCard';

interface Props {
  posts: PostList;
  shownIn: PostPlace;
  /** For presenters that show an error message when loading fails. The list itself only offers to retry. */
  onLoadMore?: () => Promise<unknown>;
  header?: ReactElement;
  empty?: ReactElement;
  /** The height that a bar covers at the top. */
  topInset?: number;
  /** Called for analytics when a post is tapped. */
  onOpenPost?: (postId: Id) => void;
}

/** A vertical list of posts with their action buttons. A tap opens the viewer at this post. */
export function PostCardList({ posts, shownIn, topInset, onOpenPost, ...rest }: Props) {
  const { onLoadMore = () => posts.loadMore() } = rest;
  const cards = useRef<FlashListRef<PostRow>>(null);
  useScrollToLastViewed(posts, cards, topInset);
  return (
    <OmbrelPagedListView
      {...rest}
      list={usePostRows(posts)}
      firstBatch={1}
      listRef={cards}
      keyOf={({ key }) => key}
      onLoadMore={onLoadMore}
      separator={<PlainView style={styles.band} />}
      renderItem={({ postId }, index) => (
        <PlainView style={readingColumn}>
          <PostCard
            postId={postId}
            shownIn={shownIn}
            onOpen={() => {
              onOpenPost?.(postId);
              posts.setInView(index);
              void openViewer(posts, shownIn);
            }}
          />
        </PlainView>
      )}
    />
  );
}

const styles = StyleSheet.create({ band: { height: 8, backgroundColor: `${colors.blueGrey[600]}0D` } });
