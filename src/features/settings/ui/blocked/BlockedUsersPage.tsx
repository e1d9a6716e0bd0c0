import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { OmbrelBusyButton } from 'ombrel_ui_components/src/buttons/OmbrelBusyButton';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { OmbrelPagedListView } from 'ombrel_ui_components/src/lists/OmbrelPagedListView';
import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import type { Id } from '../../../../core/paging';
import type { Person } from '../../../../core/session/person';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { useFollowableUser } from '../../../profiles/domain/PeopleStore';
import { PersonRow } from '../../../profiles/ui/shared/PersonRow';
import { BlockedUsersPresenter } from './BlockedUsersPresenter';

export default function BlockedUsersPage() {
  const [{ users }, presenter] = usePresenter(BlockedUsersPresenter);
  const { blockedList, nothingToShow } = useStrings();
  return (
    <View style={styles.page}>
      <OmbrelAppBar titleText={blockedList} />
      <View style={styles.list}>
        <OmbrelPagedListView
          list={users.list}
          keyOf={({ id }) => id}
          onLoadMore={presenter.loadMore}
          empty={<CenteredMessage text={nothingToShow} />}
          renderItem={(person) => <BlockedUserRow person={person} onBlock={presenter.block} />}
        />
      </View>
    </View>
  );
}

type RowProps = { person: Person; onBlock: (userId: Id, shouldBlock: boolean) => Promise<unknown> };

function BlockedUserRow({ person, onBlock }: RowProps) {
  // Without a loaded profile, the user is still blocked: unblocking loads it.
  const isBlocked = useFollowableUser(person.id)?.isBlocked ?? true;
  const { block, unblock } = useStrings();
  return (
    <PersonRow
      person={person}
      trailing={
        <OmbrelBusyButton
          title={isBlocked ? unblock : block}
          style="outlined"
          backgroundColor={isBlocked ? undefined : colors.red[500]}
          contentColor={isBlocked ? colors.red[500] : colors.grey[100]}
          borderColor={colors.red[500]}
          borderWidth={2}
          padding={padding}
          onTap={() => onBlock(person.id, !isBlocked)}
        />
      }
    />
  );
}

const padding = { left: 16, top: 10, right: 16, bottom: 10 };

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  list: { ...readingColumn, flex: 1 },
});
