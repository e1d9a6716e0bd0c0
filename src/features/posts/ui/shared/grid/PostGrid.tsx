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
import { PostSelection } from '../../../domain/PostSelection';
import { PostStore, usePost } from '../../../domain/PostStore';
import { useFollowViewer } from '../useFollowViewer';
import { usePostRows } from '../usePostRows';
import { PostSelectionPanel } from './PostSelectionPanel';
import { useTurn } from './useTurn';

interface TileProps {
  /** Whether a tile names who wrote its post, and leads to them, or the circle that it is from. */
  label: 'author' | 'circle';
}

interface Props extends TileProps {
  posts: PostList;
  /** Where people may delete posts: they choose some with a long press, then this asks and does it. */
  deletion?: { selection: PostSelection; onDelete: () => void };
  onLoadMore: () => Promise<unknown>;
  header?: ReactElement;
  empty?: ReactElement;
  /** What a bar takes of the upper edge. */
  topRoom?: number;
}

const [padding, gap] = [24, 8];
/** What a header that is as wide as the page reaches over on both sides. */
export const gridEdge = padding - gap / 2;

const nothingToSelect = new PostSelection();

/** Posts side by side. A tap opens the viewer, which goes on from there; the grid follows it. */
export function PostGrid({ posts, deletion, onLoadMore, header, empty, topRoom, ...tile }: Props) {
  const grid = useRef<FlashListRef<PostRow>>(null);
  useFollowViewer(posts, grid, topRoom);
  const selection = deletion?.selection ?? nothingToSelect;
  const count = useStore(selection).length;
  const [panelHeight, setPanelHeight] = useState(0);
  const { selectPost, deleteSelectedCount } = useStrings();
  return (
    <View style={styles.grid}>
      <OmbrelPagedGridView
        list={usePostRows(posts)}
        listRef={grid}
        keyOf={({ key }) => key}
        // A tile that comes into view takes over the elements of one of its kind.
        getItemType={({ postId }) => locate(PostStore).get(postId)?.content.type}
        askAhead={1500}
        columns={2}
        gap={gap}
        aspectRatio={0.66}
        onLoadMore={onLoadMore}
        header={header}
        empty={empty}
        contentContainerStyle={{
          paddingHorizontal: padding,
          paddingTop: header ? 0 : 16,
          paddingBottom: 16 + (count > 0 ? panelHeight : 0),
        }}
        renderItem={({ postId }, index) => (
          <Tile
            {...tile}
            postId={postId}
            selection={selection}
            onSelect={deletion && (() => selection.toggle(postId))}
            onTap={() => {
              posts.show(index);
              void openViewer(posts, 'details');
            }}
          />
        )}
      />
      {deletion && count > 0 && (
        <PostSelectionPanel
          title={selectPost}
          actionLabel={deleteSelectedCount(count)}
          onAction={deletion.onDelete}
          onCancel={selection.clear}
          onHeight={setPanelHeight}
        />
      )}
    </View>
  );
}

interface OneTileProps extends TileProps {
  postId: Id;
  selection: PostSelection;
  onSelect?: () => void;
  onTap: () => void;
}

function Tile({ postId, label, selection, ...taps }: OneTileProps) {
  const post = usePost(useTurn(postId));
  const circle = useCircle(post?.circleId ?? '');
  const selected = useStore(selection);
  if (!post) return null;
  return (
    <PostGridItem
      {...taps}
      post={post}
      onAuthorTap={label === 'author' ? () => void openPersonOfPost(post, 'card') : undefined}
      label={label === 'circle' && circle ? `+${circle.name}` : `@${post.author.username}`}
      isSelecting={selected.length > 0}
      isSelected={selected.includes(postId)}
    />
  );
}

const styles = StyleSheet.create({ grid: { ...readingColumn, flex: 1 } });
