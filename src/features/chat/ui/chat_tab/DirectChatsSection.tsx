import { OutlinedNotice } from 'ombrel_ui_components/src/notices/OutlinedNotice';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import { DirectChats } from '../../domain/chat_lists/DirectChats';
import { openListedChat } from '../../domain/chat_lists/openListedChat';
import { askToLeaveChat, showChatOptions } from './askToLeaveChat';
import { ChatRow, chatRowHeight } from './ChatRow';
import { ChatSectionList } from './ChatSectionList';
import { LeavableRow } from './LeavableRow';

/** Direct and group chats. */
export function DirectChatsSection({ isShown }: { isShown: boolean }) {
  const { noChatsYet } = useStrings();
  return (
    <ChatSectionList
      chats={locate(DirectChats)}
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
      empty={<OutlinedNotice title={noChatsYet} />}
    />
  );
}
