import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { PageName } from 'ombrel_ui_components/src/bars/PageName';
import { OmbrelSearchField } from 'ombrel_ui_components/src/inputs/OmbrelSearchField';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { CenteredLoader } from 'ombrel_ui_components/src/notices/CenteredLoader';
import { NotLoadedNotice } from 'ombrel_ui_components/src/notices/NotLoadedNotice';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { ResultCountAnnouncement } from '../../../../core/lists/ResultCountAnnouncement';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { EmptyResults } from '../shared/EmptyResults';
import { DiscoverSearchPresenter } from './DiscoverSearchPresenter';
import { FoundResults } from './FoundResults';

/** Finds circles and people. */
export default function DiscoverSearchPage() {
  const [viewModel, presenter] = usePresenter(DiscoverSearchPresenter);
  const { search } = useStrings();
  const { text, status, circleIds, users } = viewModel;
  const count = circleIds.length + users.length;
  return (
    <AboveKeyboard style={styles.page}>
      <View style={styles.column}>
        <PageName>{search}</PageName>
        <OmbrelAppBar
          centerTitle={false}
          titleView={
            <OmbrelSearchField
              autoFocus
              cornerRadius={100}
              hint={search}
              value={text}
              onChanged={presenter.search}
            />
          }
        />
        <ResultCountAnnouncement count={text === '' || status !== 'loaded' ? undefined : count} />
        {text === '' ? (
          <EmptyResults />
        ) : status === 'pending' ? (
          <CenteredLoader />
        ) : count > 0 ? (
          <FoundResults circleIds={circleIds} users={users} presenter={presenter} />
        ) : status === 'failed' ? (
          <NotLoadedNotice onRetry={presenter.retry} />
        ) : (
          <EmptyResults hasSearched />
        )}
      </View>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { flex: 1, ...readingColumn },
});
