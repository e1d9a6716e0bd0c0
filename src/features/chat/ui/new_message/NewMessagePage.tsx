import { StyleSheet, View } from 'react-native';
import { OmbrelAppBar } from 'ombrel_ui_components/src/bars/OmbrelAppBar';
import { AboveKeyboard } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { readingColumn } from 'ombrel_ui_components/src/layout/readingColumn';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useClosePage } from '../../../../core/navigation/navigation';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStore } from '../../../../core/state/useStore';
import { useStrings } from '../../../../localization/strings';
import { isDraftEmpty } from '../../domain/chatMessage';
import { ChatInputBar } from '../composer/ChatInputBar';
import { SelectableUsersList, type SelectableUser } from '../people/SelectableUsersList';
import { ChatNameField } from './ChatNameField';
import { NewMessagePresenter } from './NewMessagePresenter';
import { UserPickerHeader } from './UserPickerHeader';
import { useRowsInPlace } from './useRowsInPlace';

/** The page for writing to one or more users, with whom there may be no chat yet. */
export default function NewMessagePage() {
  const [, presenter] = usePresenter(NewMessagePresenter, useClosePage());
  const { people, groupName } = useStore(presenter.draft.chat);
  const isCreating = useStore(presenter.draft.isCreating);
  const canSend = !isDraftEmpty(useStore(presenter.draft.message)) && people.length > 0 && !isCreating;
  const { newMessage } = useStrings();
  const isGroup = people.length > 1;
  const { listProps, onLayout } = useRowsInPlace<SelectableUser>({ hasGrown: isGroup });
  return (
    <AboveKeyboard style={styles.page}>
      <View
        style={styles.column}
        onStartShouldSetResponderCapture={({ nativeEvent }) => {
          presenter.recordTouch(nativeEvent);
          return false;
        }}
      >
        <OmbrelAppBar titleText={newMessage} backIcon="assets/images/close.webp" />
        <View style={styles.head}>
          <UserPickerHeader selected={people} userSearch={presenter.userSearch} onRemove={presenter.remove} />
          {isGroup && <ChatNameField name={groupName} onChanged={presenter.nameGroup} />}
        </View>
        <View style={styles.reversed} onLayout={onLayout}>
          <View>
            <ChatInputBar
              draft={presenter.draft.message}
              panel={presenter.panel}
              canAttach
              onSend={canSend ? () => void presenter.send() : undefined}
            />
          </View>
          <SelectableUsersList
            userSearch={presenter.userSearch}
            selectedIds={people.map(({ id }) => id)}
            onTap={presenter.toggle}
            listProps={listProps}
          />
        </View>
      </View>
    </AboveKeyboard>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.grey[100] },
  column: { flex: 1, ...readingColumn },
  // Reversed, so that keyboard users reach the message field before the endless list of users.
  reversed: { flex: 1, flexDirection: 'column-reverse' },
  head: { paddingHorizontal: 16, paddingBottom: 8, gap: 8 },
});
