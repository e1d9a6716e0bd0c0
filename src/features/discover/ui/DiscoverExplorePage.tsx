import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PageName } from 'ombrel_ui_components/src/bars/PageName';
import { DefaultSystemBarsStyle } from 'ombrel_ui_components/src/bars/SystemBarsStyle';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { OmbrelRefreshable } from 'ombrel_ui_components/src/lists/OmbrelRefreshable';
import { RefreshButton } from 'ombrel_ui_components/src/lists/RefreshButton';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useFeature } from '../../../core/feature_flags/useFeature';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStore } from '../../../core/state/useStore';
import { useStrings } from '../../../localization/strings';
import { LazyTrendingPods } from '../../pods/ui/shared/LazyTrendingPods';
import { getAllCircleIds } from '../domain/CircleGroups';
import { CircleGroupSection } from './circles/CircleGroupSection';
import { TrendingCircles } from './circles/TrendingCircles';
import { DiscoverExplorePresenter } from './DiscoverExplorePresenter';
import { DiscoverSearchButton } from './shared/DiscoverSearchButton';
import { EmptyResults } from './shared/EmptyResults';

/** The Discover tab, with pods and circles to explore. */
export default function DiscoverExplorePage() {
  const [, presenter] = usePresenter(DiscoverExplorePresenter);
  const { list } = useStore(presenter.groups.state);
  const { navDiscover } = useStrings();
  const { top } = useSafeAreaInsets();
  const hasPods = useFeature('areTrendingPodsEnabled');
  return (
    <DefaultSystemBarsStyle>
      <View style={[styles.page, { paddingTop: top }]}>
        <View style={styles.column}>
          <PageName>{navDiscover}</PageName>
          <OmbrelRefreshable hasButtonInBar onRefresh={presenter.refresh}>
            <View style={styles.bar}>
              <View style={styles.search}>
                <DiscoverSearchButton />
              </View>
              <RefreshButton />
            </View>
            <OmbrelPagedListView
              list={list}
              keyOf={({ name }) => name}
              onLoadMore={presenter.groups.load}
              empty={<EmptyResults />}
              contentContainerStyle={styles.content}
              header={
                <>
                  {hasPods && <LazyTrendingPods />}
                  <TrendingCircles
                    circleIds={getAllCircleIds(list.items)}
                    actions={presenter}
                    onViewAll={presenter.viewAllCircles}
                  />
                </>
              }
              renderItem={(group, index) => (
                <CircleGroupSection
                  rendersImmediately={index === 0}
                  group={group}
                  onOpen={presenter.openCircle}
                  onViewAll={presenter.viewAllCircles}
                />
              )}
            />
          </OmbrelRefreshable>
        </View>
      </View>
    </DefaultSystemBarsStyle>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { flex: 1, ...readingColumn },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 24, paddingVertical: 8 },
  search: { flex: 1 },
  content: { paddingBottom: 24 },
});
