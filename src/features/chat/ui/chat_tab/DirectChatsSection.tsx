import { OutlinedNotice } from 'ombrel_ui_components/src/notices/OutlinedNotice';
import { logTap } from '../../../../core/analytics/events';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import type { Chat } from '../../domain/chat';
import { DirectChats } from '../../domain/chat_lists/DirectChats';
import { askToLeaveChat, showChatOptions } from './askToLeaveChat';
import { ChatRow, chatRowHeight } from './ChatRow';
import { ChatSectionList } from './ChatSectionList';
import { LeavableRow } from './LeavableRow';
import { openChat } from './openChat';

/** Direct and group chats. */
export function DirectChatsSection({ isShown }: { isShown: boolean }) {
  const { noChatsYet } = useStrings();
  return (
    <ChatSectionList
      chats={locate(DirectChats)}
      isShown={isShown}
      hasSearch
      rowHeight={chatRowHeight}
      renderChat={(chat) => (
        <LeavableRow onLeave={() => void askToLeaveChat(chat)} onOptions={() => showChatOptions(chat)}>
          <ChatRow chat={chat} onTap={open} onLongPress={showChatOptions} />
        </LeavableRow>
      )}
      empty={<OutlinedNotice title={noChatsYet} />}
    />
  );
}

function open(chat: Chat) {
  logTap('chat_dms_list_tap', chat.chatType);
  openChat(chat);
}
