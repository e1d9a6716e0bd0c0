import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import { CircleChats } from '../../domain/chat_lists/CircleChats';
import { chatListTaps } from '../../domain/chat_lists/chatListTaps';
import { ChatRow, chatRowHeight } from './ChatRow';
import { ChatSectionList } from './ChatSectionList';

export function CircleChatsSection({ isShown }: { isShown: boolean }) {
  const { noCirclesFound } = useStrings();
  return (
    <ChatSectionList
      chatList={locate(CircleChats)}
      isShown={isShown}
      hasSearch
      rowHeight={chatRowHeight}
      renderChat={(listedChat) => (
        <ChatRow listedChat={listedChat} onTap={() => chatListTaps.openCircleChat(listedChat.id)} />
      )}
      empty={<CenteredMessage text={noCirclesFound} />}
    />
  );
}
