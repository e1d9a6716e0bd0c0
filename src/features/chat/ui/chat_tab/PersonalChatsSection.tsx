import { StyleSheet, View } from 'react-native';
import { RoundAddButton } from 'ombrel_ui_components/src/buttons/RoundAddButton';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import { PersonalChats } from '../../domain/chat_lists/PersonalChats';
import { openListedChat } from '../../domain/chat_lists/openListedChat';
import { askToLeaveChat, showChatOptions } from './askToLeaveChat';
import { ChatRow, chatRowHeight } from './ChatRow';
import { ChatsEmptyState } from './ChatsEmptyState';
import { ChatSectionList } from './ChatSectionList';
import { LeavableRow } from './LeavableRow';

/** Direct and group chats. */
export function PersonalChatsSection({ isShown }: { isShown: boolean }) {
  const { newMessage } = useStrings();
  return (
    <View style={styles.section}>
      <ChatSectionList
        chats={locate(PersonalChats)}
        isShown={isShown}
        hasSearch
        rowHeight={chatRowHeight}
        renderChat={(listed) => {
          const showOptions = () => showChatOptions(listed.id);
          return (
            <LeavableRow onLeave={() => void askToLeaveChat(listed.id)} onOptions={showOptions}>
              <ChatRow
                listed={listed}
                onTap={() => openListedChat.direct(listed.id)}
                onLongPress={showOptions}
              />
            </LeavableRow>
          );
        }}
        empty={<ChatsEmptyState />}
      />
      <View style={styles.corner}>
        <RoundAddButton label={newMessage} onTap={openListedChat.startNewChat} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { flex: 1 },
  corner: { position: 'absolute', right: 16, bottom: 16 },
});
