import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { PageName } from 'ombrel_ui_components/src/bars/PageName';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { SectionHeader } from 'ombrel_ui_components/src/rows/SectionHeader';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStore } from '../../../core/state/useStore';
import { useStrings } from '../../../localization/strings';
import { getAllCircleIds } from '../domain/CircleGroups';
import { CircleGroupSection } from './circles/CircleGroupSection';
import { CircleTileList } from './circles/CircleTileList';
import { TrendingCircles } from './circles/TrendingCircles';
import { DiscoverCirclesPresenter } from './DiscoverCirclesPresenter';
import { DiscoverSearchButton } from './shared/DiscoverSearchButton';
import { EmptyResults } from './shared/EmptyResults';

/** Lists all circles of the Discover tab. */
export default function DiscoverCirclesPage() {
  const [, presenter] = usePresenter(DiscoverCirclesPresenter);
  const { list } = useStore(presenter.groups.state);
  const { exploreNewCircles, navDiscover } = useStrings();
  const circleIds = getAllCircleIds(list.items);
  return (
    <View style={styles.page}>
      <View style={styles.column}>
        <PageName>{navDiscover}</PageName>
        <OmbrelPagedListView
          list={list}
          keyOf={({ name }) => name}
          onLoadMore={presenter.groups.load}
          empty={<EmptyResults />}
          contentContainerStyle={styles.content}
          header={
            <View>
              <OmbrelAppBar centerTitle={false} titleView={<DiscoverSearchButton />} />
              {circleIds.length > 0 && (
                <>
                  <TrendingCircles circleIds={circleIds} actions={presenter} />
                  <SectionHeader title={exploreNewCircles} style={styles.heading} />
                  <CircleTileList circleIds={circleIds} onTap={presenter.openCircle} />
                </>
              )}
            </View>
          }
          renderItem={(group) => (
            <CircleGroupSection rendersImmediately={false} group={group} onOpen={presenter.openCircle} />
          )}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { flex: 1, ...readingColumn },
  content: { paddingBottom: 24 },
  heading: { marginTop: 20 },
});
