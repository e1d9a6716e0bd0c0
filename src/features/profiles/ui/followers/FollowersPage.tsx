import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelRefreshable } from 'ombrel_ui_components/src/lists/OmbrelRefreshable';
import { RefreshButton } from 'ombrel_ui_components/src/lists/RefreshButton';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { SearchableRows } from '../../../../core/lists/SearchableRows';
import { ListSearchField } from '../../../../core/lists/ListSearchField';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { FollowersPresenter } from './FollowersPresenter';
import { UserFollowList } from './UserFollowList';

export default function FollowersPage({ userId }: { userId: Id }) {
  const [, presenter] = usePresenter(FollowersPresenter, userId);
  const { list } = useStore(presenter.people.state);
  const { followersLabel, searchUser } = useStrings();
  return (
    <AboveKeyboard style={styles.page}>
      <OmbrelRefreshable onRefresh={presenter.people.reload} hasButtonInBar>
        <OmbrelAppBar titleText={followersLabel} actions={[<RefreshButton key="refresh" />]} />
        <View style={styles.column}>
          <View style={styles.search}>
            <ListSearchField list={presenter.people} hint={searchUser} />
          </View>
          <SearchableRows list={presenter.people} style={styles.list}>
            <UserFollowList
              users={list}
              onLoadMore={presenter.people.loadNextPage}
              onFollow={presenter.follow}
              onOpen={(id) => void presenter.openPerson(id)}
            />
          </SearchableRows>
        </View>
      </OmbrelRefreshable>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { ...readingColumn, flex: 1 },
  search: { paddingHorizontal: 16, paddingVertical: 8 },
  list: { flex: 1 },
});
