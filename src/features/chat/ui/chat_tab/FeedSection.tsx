import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { logTap } from '../../../../core/analytics/events';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import type { Chat } from '../../domain/chat';
import { ChatFeed } from '../../domain/chat_lists/ChatFeed';
import { ChatSectionList } from './ChatSectionList';
import { FeedCard, feedCardHeight } from './FeedCard';
import { openChat } from './openChat';

/** What is being said in the user's circles, live. */
export function FeedSection({ isShown }: { isShown: boolean }) {
  const { noCirclesFound } = useStrings();
  const feed = locate(ChatFeed);
  const refresh = () => {
    logTap('chat_feed_pull_to_refresh');
    return feed.reload();
  };
  return (
    <ChatSectionList
      chats={feed}
      isShown={isShown}
      onRefresh={refresh}
      rowHeight={feedCardHeight}
      renderChat={(chat) => <FeedCard chat={chat} onTap={open} />}
      empty={<CenteredMessage text={noCirclesFound} />}
    />
  );
}

function open(chat: Chat) {
  logTap('chat_feed_chat_tap', chat.id);
  openChat(chat, { chatType: 'feed' });
}
