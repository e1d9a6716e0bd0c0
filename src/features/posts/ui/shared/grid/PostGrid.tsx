import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelPagedGridView } from 'ombrel_ui_components/src/lists/OmbrelPagedGridView';
import { PostGridItem } from 'ombrel_ui_components/src/posts/PostGridItem';
import type { Id } from '../../../../../core/paging';
import { useStore } from '../../../../../core/state/useStore';
import { locate } from '../../../../../dependency_injection/locator';
import { useStrings } from '../../../../../localization/strings';
import { useCircle } from '../../../../circles/domain/CircleStore';
import { openViewer } from '../../../domain/openViewer';
import { openPersonOfPost } from '../../../domain/openFromPost';
import type { PostList, PostRow } from '../../../domain/PostList';
import type { PostPlace } from '../../../domain/postPlace';
import { PostSelection } from '../../../domain/PostSelection';
import { PostStore, usePost } from '../../../domain/PostStore';
import { useScrollToLastViewed } from '../useScrollToLastViewed';
import { usePostRows } from '../usePostRows';
import { PostSelectionPanel } from './PostSelectionPanel';
import { useStaggeredId } from './useStaggeredId';

interface Props {
  posts: PostList;
  /** In a circle, a tile names the post's author, with a link to their profile. Elsewhere, it names the post's circle. */
  shownIn: PostPlace;
  /** Set if the user may delete posts. A long press selects some; `onDelete` asks for confirmation and deletes them. */
  deletion?: { selection: PostSelection; onDelete: () => void };
  onLoadMore: () => Promise<unknown>;
  header?: ReactElement;
  empty?: ReactElement;
  /** The height that a bar covers at the top. */
  topInset?: number;
}

const [padding, gap] = [24, 8];
/** How far a header with the width of the page extends beyond the tiles on each side. */
export const gridEdge = padding - gap / 2;

const emptySelection = new PostSelection();

/** A grid of posts. A tap opens the viewer. When it closes, the grid scrolls to the post last viewed there. */
export function PostGrid(props: Props) {
  const { posts, shownIn, deletion, onLoadMore, header, empty, topInset } = props;
  const grid = useRef<FlashListRef<PostRow>>(null);
  useScrollToLastViewed(posts, grid, topInset);
  const selection = deletion?.selection ?? emptySelection;
  const selectedCount = useStore(selection).length;
  const [panelHeight, setPanelHeight] = useState(0);
  const { selectPost, deleteSelectedCount } = useStrings();
  return (
    <View style={styles.grid}>
      <OmbrelPagedGridView
        list={usePostRows(posts)}
        listRef={grid}
        keyOf={({ key }) => key}
        // Lets the list recycle the views of tiles with the same post type.
        getItemType={({ postId }) => locate(PostStore).get(postId)?.content.type}
        loadMoreThreshold={1500}
        columns={2}
        gap={gap}
        aspectRatio={0.66}
        onLoadMore={onLoadMore}
        header={header}
        empty={empty}
        contentContainerStyle={{
          paddingHorizontal: padding,
          paddingTop: header ? 0 : 16,
          paddingBottom: 16 + (selectedCount > 0 ? panelHeight : 0),
        }}
        renderItem={({ postId }, index) => (
          <Tile
            postId={postId}
            shownIn={shownIn}
            selection={selection}
            onSelect={deletion && (() => selection.toggle(postId))}
            onTap={() => {
              posts.setInView(index);
              void openViewer(posts, shownIn);
            }}
          />
        )}
      />
      {deletion && selectedCount > 0 && (
        <PostSelectionPanel
          title={selectPost}
          actionLabel={deleteSelectedCount(selectedCount)}
          onAction={deletion.onDelete}
          onCancel={selection.clear}
          onHeight={setPanelHeight}
        />
      )}
    </View>
  );
}

interface TileProps {
  postId: Id;
  shownIn: PostPlace;
  selection: PostSelection;
  onSelect?: () => void;
  onTap: () => void;
}

function Tile({ postId, shownIn, selection, ...taps }: TileProps) {
  const post = usePost(useStaggeredId(postId));
  const circle = useCircle(post?.circleId ?? '');
  const selected = useStore(selection);
  if (!post) return null;
  return (
    <PostGridItem
      {...taps}
      post={post}
      onAuthorTap={shownIn === 'circle' ? () => void openPersonOfPost(post, shownIn) : undefined}
      label={shownIn !== 'circle' && circle ? `+${circle.name}` : `@${post.author.username}`}
      isSelecting={selected.length > 0}
      isSelected={selected.includes(postId)}
    />
  );
}

const styles = StyleSheet.create({ grid: { ...readingColumn, flex: 1 } });
