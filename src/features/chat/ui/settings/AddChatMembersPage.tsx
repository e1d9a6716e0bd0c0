import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { ListSearchField } from '../../../../core/lists/ListSearchField';
import type { Id } from '../../../../core/paging';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { SelectableUsersList } from '../people/SelectableUsersList';
import { AddChatMembersPresenter } from './AddChatMembersPresenter';

export default function AddChatMembersPage({ chatId }: { chatId: Id }) {
  const [{ addedIds, pendingIds }, presenter] = usePresenter(AddChatMembersPresenter, chatId);
  const { addMembersAction, searchUser, addedLower } = useStrings();
  return (
    <AboveKeyboard style={styles.page}>
      <View style={styles.column}>
        <OmbrelAppBar titleText={addMembersAction} />
        <View style={styles.search}>
          <ListSearchField list={presenter.userSearch} hint={searchUser} />
        </View>
        <SelectableUsersList
          userSearch={presenter.userSearch}
          selectedIds={addedIds}
          pendingIds={pendingIds}
          selectedLabel={addedLower}
          onTap={(user) => void presenter.add(user)}
        />
      </View>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { flex: 1, ...readingColumn },
  search: { paddingHorizontal: 16, paddingBottom: 8 },
});
