import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelPressable } from 'ombrel_ui_components/src/buttons/OmbrelPressable';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { BannedMemberRow } from './BannedMemberRow';
import { BannedUsersPresenter } from './BannedUsersPresenter';

export default function BannedUsersPage({ circleId }: { circleId: Id }) {
  const [{ members }, presenter] = usePresenter(BannedUsersPresenter, circleId);
  const { bannedUsersTitle, usersCapitalized, banUser, nothingToShow } = useStrings();
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText={bannedUsersTitle} />
      <View style={styles.header}>
        <OmbrelText variant="medium16" color={colors.blueGrey[700]} style={styles.heading}>
          {usersCapitalized}
        </OmbrelText>
        <OmbrelPressable hitSlop={12} onTap={() => void presenter.openBanUserSearch()}>
          <OmbrelText variant="medium16" color={colors.red[600]}>
            {banUser}
          </OmbrelText>
        </OmbrelPressable>
      </View>
      <View style={styles.list}>
        <OmbrelPagedListView
          list={members.list}
          keyOf={({ person }) => person.id}
          onLoadMore={presenter.loadMore}
          empty={<CenteredMessage text={nothingToShow} />}
          renderItem={(member) => <BannedMemberRow member={member} onUnban={presenter.unban} />}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  header: { ...readingColumn, flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  heading: { flex: 1 },
  list: { ...readingColumn, flex: 1 },
});
