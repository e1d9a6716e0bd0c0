import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelBusyButton } from 'ombrel_ui_components/src/buttons/OmbrelBusyButton';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { useFollowableUser } from '../../../profiles/domain/PeopleStore';
import { PersonRow } from '../../../profiles/ui/shared/PersonRow';
import { BlockedUsersPresenter } from './BlockedUsersPresenter';

/** Whom one has blocked. */
export default function BlockedUsersPage() {
  const [{ users }, presenter] = usePresenter(BlockedUsersPresenter);
  const { blockedList, nothingToShow } = useStrings();
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText={blockedList} />
      <View style={styles.list}>
        <OmbrelPagedListView
          list={users.list}
          keyOf={(id) => id}
          onLoadMore={presenter.loadMore}
          empty={<CenteredMessage text={nothingToShow} />}
          renderItem={(id) => <BlockedUserRow userId={id} onBlock={presenter.block} />}
        />
      </View>
    </View>
  );
}

type RowProps = { userId: Id; onBlock: (userId: Id, shouldBlock: boolean) => Promise<unknown> };

function BlockedUserRow({ userId, onBlock }: RowProps) {
  const person = useFollowableUser(userId);
  const { block, unblock } = useStrings();
  if (!person) return null;
  const { user, isBlocked } = person;
  return (
    <PersonRow
      person={user}
      trailing={
        <OmbrelBusyButton
          title={isBlocked ? unblock : block}
          style="outlined"
          backgroundColor={isBlocked ? undefined : colors.red[500]}
          contentColor={isBlocked ? colors.red[500] : colors.grey[100]}
          borderColor={colors.red[500]}
          borderWidth={2}
          padding={padding}
          onTap={() => onBlock(userId, !isBlocked)}
        />
      }
    />
  );
}

const padding = { left: 16, top: 8, right: 16, bottom: 8 };

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  list: { ...readingColumn, flex: 1 },
});
