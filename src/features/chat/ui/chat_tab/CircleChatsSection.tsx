import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import { CircleChats } from '../../domain/chat_lists/CircleChats';
import { openListedChat } from '../../domain/chat_lists/openListedChat';
import { ChatRow, chatRowHeight } from './ChatRow';
import { ChatSectionList } from './ChatSectionList';

export function CircleChatsSection({ isShown }: { isShown: boolean }) {
  const { noCirclesFound } = useStrings();
  return (
    <ChatSectionList
      chats={locate(CircleChats)}
      isShown={isShown}
      hasSearch
      rowHeight={chatRowHeight}
      renderChat={(listed) => <ChatRow listed={listed} onTap={() => openListedChat.circles(listed.id)} />}
      empty={<CenteredMessage text={noCirclesFound} />}
    />
  );
}
