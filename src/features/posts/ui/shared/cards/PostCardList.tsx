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
import { useScrollToLastViewed } from '../useScrollToLastViewed';
import { usePostRows } from '../usePostRows';
import { PostCard, type PostCardContext } from './PostCard';

interface Props {
  posts: PostList;
  /** Where the list is shown. Cards omit what is obvious there. */
  context: PostCardContext;
  /** For presenters that show an error message when loading fails. The list itself only offers to retry. */
  onLoadMore?: () => Promise<unknown>;
  header?: ReactElement;
  empty?: ReactElement;
  /** The height that a bar covers at the top. */
  topRoom?: number;
  /** Called for analytics when a post is tapped. */
  onOpenPost?: (postId: Id) => void;
}

/** A vertical list of posts with their action buttons. A tap opens the viewer at this post. */
export function PostCardList({ posts, context, topRoom, onOpenPost, ...rest }: Props) {
  const { onLoadMore = () => posts.loadMore() } = rest;
  const cards = useRef<FlashListRef<PostRow>>(null);
  useScrollToLastViewed(posts, cards, topRoom);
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
            context={context}
            onOpen={() => {
              onOpenPost?.(postId);
              posts.setInView(index);
              void openViewer(posts, 'details');
            }}
          />
        </PlainView>
      )}
    />
  );
}

const styles = StyleSheet.create({ band: { height: 8, backgroundColor: `${colors.blueGrey[600]}0D` } });
