import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useRef, useState, type ReactElement } from 'react';
import { useWindowDimensions } from 'react-native';
import { CommentPageList } from 'ombrel_ui_components/src/comments/CommentPageList';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelRefreshable } from 'ombrel_ui_components/src/lists/OmbrelRefreshable';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { useIsPageFocused } from 'ombrel_ui_components/src/visibility/useIsPageFocused';
import { BottomBar } from '../../../../core/overlays/BottomBar';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import type { Post } from '../../../posts/domain/post';
import { useCommentsTimer } from '../../../posts/domain/useCommentsTimer';
import type { PlaceInThread } from '../../domain/comment';
import type { ThreadRow } from '../../domain/threadRows';
import { CommentBar } from './CommentBar';
import { ThreadPresenter } from '../ThreadPresenter';
import { ThreadRowView } from './ThreadRowView';
import { useFirstRowsFirst } from './useFirstRowsFirst';

interface Props {
  post: Post;
  /** The comment to show first, highlighted. */
  initialComment?: PlaceInThread;
  /** Shown at the top. Needs a `RefreshButton`. */
  bar: ReactElement;
  /** The post itself, which scrolls with its comments. */
  header?: ReactElement;
  /** Replaces the comment bar at the bottom. */
  footer?: ReactElement;
  /** The comments are in a side column, and fill its whole width. */
  isSideColumn?: boolean;
}

/** The comments on a post, with a bar for writing one. */
export function PostThread({ post, initialComment, bar, header, footer, isSideColumn = false }: Props) {
  const [, presenter] = usePresenter(ThreadPresenter, post.id, initialComment);
  const list = useFirstRowsFirst(useStore(presenter.thread.rows).list);
  const listRef = useRef<FlashListRef<ThreadRow>>(null);
  useScrollToTarget(presenter, listRef, list.items);
  useCommentsTimer(post.id, useIsPageFocused() && list.items.length > 0);
  const { noCommentsYet } = useStrings();
  const { width } = useWindowDimensions();
  const sidePadding = isSideColumn ? 0 : Math.max(0, (width - readingColumn.maxWidth) / 2);
  const creatorId = post.author.id;
  return (
    <>
      <OmbrelRefreshable onRefresh={presenter.refresh} hasButtonInBar>
        {bar}
        <CommentPageList
          list={list}
          listRef={listRef}
          onLoadMore={presenter.loadMore}
          header={header}
          empty={<CenteredMessage text={noCommentsYet} />}
          highlightedId={initialComment?.id}
          getItemType={getRowType}
          drawDistance={useDrawDistance(list.items.length > 0)}
          contentContainerStyle={{ paddingBottom: 16, paddingHorizontal: sidePadding }}
          renderComment={(row, highlight) => (
            <ThreadRowView row={row} highlight={highlight} presenter={presenter} creatorId={creatorId} />
          )}
        />
      </OmbrelRefreshable>
      <BottomBar>{footer ?? <CommentBar post={post} />}</BottomBar>
    </>
  );
}

/** Scrolls to the thread's `scrollTarget` once the page is in front: a hidden list can't scroll. */
function useScrollToTarget(
  { thread: { scrollTarget } }: ThreadPresenter,
  list: React.RefObject<FlashListRef<ThreadRow> | null>,
  rows: readonly ThreadRow[],
) {
  const id = useStore(scrollTarget);
  const isInFront = useIsPageFocused();
  useEffect(() => {
    const index = rows.findIndex((row) => row.id === id);
    if (!isInFront || index < 0) return;
    scrollTarget.publish('');
    void list.current?.scrollToIndex({ index, animated: true, viewPosition: 0.4 });
  }, [id, isInFront, rows, list, scrollTarget]);
}

/** Comments are slow to render: renders only those in view at first, and some more after 300 ms. */
function useDrawDistance(hasComments: boolean): number {
  const [distance, setDistance] = useState(0);
  useEffect(() => {
    if (!hasComments) return undefined;
    const timer = setTimeout(setDistance, 300, 250);
    return () => clearTimeout(timer);
  }, [hasComments]);
  return distance;
}

const getRowType = ({ hiddenReplies }: ThreadRow) => (hiddenReplies ? 'hidden' : 'comment');
