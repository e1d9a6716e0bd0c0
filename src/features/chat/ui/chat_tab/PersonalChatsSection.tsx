import { StyleSheet, View } from 'react-native';
import { RoundAddButton } from 'ombrel_ui_components/src/buttons/RoundAddButton';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import { PersonalChats } from '../../domain/chat_lists/PersonalChats';
import { chatListTaps } from '../../domain/chat_lists/chatListTaps';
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
        chatList={locate(PersonalChats)}
        isShown={isShown}
        hasSearch
        rowHeight={chatRowHeight}
        renderChat={(listedChat) => {
          const showOptions = () => showChatOptions(listedChat.id);
          return (
            <LeavableRow onLeave={() => void askToLeaveChat(listedChat.id)} onOptions={showOptions}>
              <ChatRow
                listedChat={listedChat}
                onTap={() => chatListTaps.openPersonalChat(listedChat.id)}
                onLongPress={showOptions}
              />
            </LeavableRow>
          );
        }}
        empty={<ChatsEmptyState />}
      />
      <View style={styles.corner}>
        <RoundAddButton label={newMessage} onTap={chatListTaps.startNewChat} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { flex: 1 },
  corner: { position: 'absolute', right: 16, bottom: 16 },
});
