import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { RecentCirclesPresenter } from './RecentCirclesPresenter';
import { CircleTile } from './shared/CircleTile';

/** The circles that the user has viewed, last viewed first. */
export default function RecentCirclesPage() {
  const [{ circles }, presenter] = usePresenter(RecentCirclesPresenter);
  const { recentCircles, nothingToShow } = useStrings();
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText={recentCircles} />
      <View style={styles.column}>
        <OmbrelPagedListView
          list={circles.list}
          keyOf={(id) => id}
          onLoadMore={presenter.loadMore}
          separator={<View style={styles.gap} />}
          empty={<CenteredMessage text={nothingToShow} />}
          renderItem={(id) => <CircleTile circleId={id} onTap={() => void presenter.open(id)} />}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { ...readingColumn, flex: 1 },
  gap: { height: 4 },
});
