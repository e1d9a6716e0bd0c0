import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import type { ListedChat } from '../../domain/chat';
import { ChatFeed } from '../../domain/chat_lists/ChatFeed';
import { chatListTaps } from '../../domain/chat_lists/chatListTaps';
import { useChat } from '../../domain/ChatStore';
import { ChatSectionList } from './ChatSectionList';
import { FeedCard, feedCardHeight } from '../shared/FeedCard';

/** The latest messages in the user's circles, updated live. */
export function FeedSection({ isShown }: { isShown: boolean }) {
  const { noCirclesFound } = useStrings();
  return (
    <ChatSectionList
      chatList={locate(ChatFeed)}
      isShown={isShown}
      rowHeight={feedCardHeight}
      renderChat={(listedChat) => <ListedCard listedChat={listedChat} />}
      empty={<CenteredMessage text={noCirclesFound} />}
    />
  );
}

function ListedCard({ listedChat: { id, messages } }: { listedChat: ListedChat }) {
  const chat = useChat(id);
  return (
    chat && (
      <FeedCard
        chat={chat}
        messages={messages.items}
        onTap={() => chatListTaps.openFeedChat(id)}
        onCircleTap={() => chatListTaps.openCircle(chat)}
      />
    )
  );
}
