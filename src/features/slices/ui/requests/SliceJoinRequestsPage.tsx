import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { SearchableRows } from '../../../../core/lists/SearchableRows';
import { ListSearchField } from '../../../../core/lists/ListSearchField';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { JoinRequestRow } from './JoinRequestRow';
import { SliceJoinRequestsPresenter } from './SliceJoinRequestsPresenter';

/** The users who have asked to join a private slice. */
export default function SliceJoinRequestsPage({ sliceId }: { sliceId: Id }) {
  const [, presenter] = usePresenter(SliceJoinRequestsPresenter, sliceId);
  const { list } = useStore(presenter.requests.state);
  const { joinRequests, searchUser, nothingToShow } = useStrings();
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelAppBar titleText={joinRequests} />
      <View style={styles.column}>
        <View style={styles.search}>
          <ListSearchField list={presenter.requests} hint={searchUser} />
        </View>
        <SearchableRows list={presenter.requests} style={styles.list}>
          <OmbrelPagedListView
            list={list}
            keyOf={({ user }) => user.id}
            onLoadMore={presenter.requests.loadNextPage}
            empty={<CenteredMessage text={nothingToShow} />}
            renderItem={({ user }) => <JoinRequestRow user={user} onApprove={presenter.approve} />}
          />
        </SearchableRows>
      </View>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { ...readingColumn, flex: 1 },
  search: { padding: 16 },
  list: { flex: 1 },
});
