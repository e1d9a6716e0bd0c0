import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { logTap } from '../../../../core/analytics/events';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import type { Id } from '../../../../core/paging';
import { ChatFeed } from '../../domain/chat_lists/ChatFeed';
import { openChat } from '../../domain/openChat';
import { ChatSectionList } from './ChatSectionList';
import { FeedCard, feedCardHeight } from './FeedCard';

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
      renderChat={(listed) => <FeedCard listed={listed} onTap={() => open(listed.id)} />}
      empty={<CenteredMessage text={noCirclesFound} />}
    />
  );
}

function open(chatId: Id) {
  logTap('chat_feed_chat_tap', chatId);
  void openChat(chatId, { page_name: 'chats_landing', chatType: 'feed' });
}
