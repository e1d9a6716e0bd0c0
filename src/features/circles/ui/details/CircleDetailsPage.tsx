import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { InvertedSystemBarsStyle } from 'ombrel_ui_components/src/bars/SystemBarsStyle';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelRefreshable } from 'ombrel_ui_components/src/lists/OmbrelRefreshable';
import { EmptyFeedCard } from 'ombrel_ui_components/src/notices/EmptyFeedCard';
import { ShrinkOnScroll } from 'ombrel_ui_components/src/shrinking/ShrinkingHeader';
import { barHeight } from 'ombrel_ui_components/src/shrinking/ShrinkingTopBar';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePageFocusEffect } from 'ombrel_ui_components/src/visibility/usePageFocusEffect';
import { useClosePage } from '../../../../core/navigation/navigation';
import { NameLookupPage } from '../../../../core/navigation/NameLookupPage';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { PostCardList } from '../../../posts/ui/shared/cards/PostCardList';
import { gridEdge, PostGrid } from '../../../posts/ui/shared/grid/PostGrid';
import { mayDeleteOthersPosts, maySeePosts } from '../../domain/circleRights';
import { useCircle } from '../../domain/CircleStore';
import { findCircle } from '../../domain/findCircle';
import { CircleDetailsPresenter } from './CircleDetailsPresenter';
import { CollapsingCircleHeader } from './CollapsingCircleHeader';
import { MissingCircle } from './MissingCircle';
import { PrivateCircle } from './PrivateCircle';
import { SortingRow } from './SortingRow';

export default function CircleDetailsPage({ circleId, name = '' }: { circleId: Id; name?: string }) {
  const { nothingToShow } = useStrings();
  if (circleId) return <CircleWithPosts circleId={circleId} />;
  return (
    <NameLookupPage
      name={name}
      find={() => findCircle(name)}
      notFoundMessage={nothingToShow}
      pageOf={(id) => ({ name: 'CircleDetails', params: { circleId: id } })}
    />
  );
}

/** A circle with its posts, as cards or in a grid. */
function CircleWithPosts({ circleId }: { circleId: Id }) {
  const [{ problem, stats, isGridMode }, presenter] = usePresenter(
    CircleDetailsPresenter,
    circleId,
    useClosePage(),
  );
  const circle = useCircle(circleId);
  const { top } = useSafeAreaInsets();
  usePageFocusEffect(presenter.onPageFocus);
  if (!circle) {
    return (
      <View style={styles.page}>
        <OmbrelAppBar />
        <MissingCircle problem={problem} onRetry={presenter.retry} onJoin={presenter.join} />
      </View>
    );
  }
  const { posts, selection, deleteSelected } = presenter;
  const headerProps = { circle, stats, presenter };
  const listProps = {
    posts,
    topInset: top + barHeight,
    empty: <EmptyFeedCard onPost={presenter.post} />,
  };
  const sortingRow = (
    <SortingRow posts={posts} isGridMode={isGridMode} onViewModeTap={presenter.toggleViewMode} />
  );
  return (
    <InvertedSystemBarsStyle>
      <View style={styles.page}>
        <OmbrelRefreshable onRefresh={presenter.refresh} displacement={top} hasButtonInBar>
          <View style={styles.column}>
            <ShrinkOnScroll key={String(isGridMode)}>
              {!maySeePosts(circle) ? (
                <PrivateCircle header={<CollapsingCircleHeader {...headerProps} />} />
              ) : isGridMode ? (
                <PostGrid
                  {...listProps}
                  shownIn="circle"
                  onLoadMore={presenter.loadMorePosts}
                  deletion={
                    mayDeleteOthersPosts(circle)
                      ? { selection, onDelete: () => void deleteSelected() }
                      : undefined
                  }
                  header={
                    <>
                      <CollapsingCircleHeader {...headerProps} style={{ marginHorizontal: -gridEdge }} />
                      <View style={{ marginHorizontal: -gridEdge, marginBottom: 16 }}>{sortingRow}</View>
                    </>
                  }
                />
              ) : (
                <PostCardList
                  {...listProps}
                  shownIn="circle"
                  header={
                    <>
                      <CollapsingCircleHeader {...headerProps} />
                      {sortingRow}
                    </>
                  }
                />
              )}
            </ShrinkOnScroll>
          </View>
        </OmbrelRefreshable>
      </View>
    </InvertedSystemBarsStyle>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { ...readingColumn, flex: 1 },
});
