import { CenteredMessage } from 'ombrel_ui_components/src/notices/CenteredMessage';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import { ChatFeed } from '../../domain/chat_lists/ChatFeed';
import { openListedChat } from '../../domain/chat_lists/openListedChat';
import { ChatSectionList } from './ChatSectionList';
import { FeedCard, feedCardHeight } from './FeedCard';

/** What is being said in the user's circles, live. */
export function FeedSection({ isShown }: { isShown: boolean }) {
  const { noCirclesFound } = useStrings();
  return (
    <ChatSectionList
      chats={locate(ChatFeed)}
      isShown={isShown}
      rowHeight={feedCardHeight}
      renderChat={(listed) => <FeedCard listed={listed} onTap={() => openListedChat.feed(listed.id)} />}
      empty={<CenteredMessage text={noCirclesFound} />}
    />
  );
}
