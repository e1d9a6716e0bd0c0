import { OutlinedNotice } from 'ombrel_ui_components/src/notices/OutlinedNotice';
import { logTap } from '../../../../core/analytics/events';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import type { Id } from '../../../../core/paging';
import { DirectChats } from '../../domain/chat_lists/DirectChats';
import { ChatStore } from '../../domain/ChatStore';
import { openChat } from '../../domain/openChat';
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
            <ChatRow listed={listed} onTap={() => open(listed.id)} onLongPress={showOptions} />
          </LeavableRow>
        );
      }}
      empty={<OutlinedNotice title={noChatsYet} />}
    />
  );
}

function open(chatId: Id) {
  logTap('chat_dms_list_tap', locate(ChatStore).get(chatId)?.chatType);
  void openChat(chatId, { page_name: 'chats_landing' });
}
