import { logTap } from '../../../../core/analytics/events';
import type { Id } from '../../../../core/paging';
import { locate } from '../../../../dependency_injection/locator';
import { openCircleDetails } from '../../../circles/domain/openCircleDetails';
import type { Chat } from '../chat';
import { ChatStore } from '../ChatStore';
import { openChat } from '../openChat';
import { openNewMessage } from '../openNewMessage';

/** The tap handlers of the three chat lists. */
export const chatListTaps = {
  openFeedChat(chatId: Id) {
    logTap('chat_feed_chat_tap', chatId);
    void openChat(chatId, { page_name: 'chats_landing', chatType: 'feed' });
  },
  /** For the picture next to a chat in the feed. */
  openCircle({ circleId }: Pick<Chat, 'circleId'>) {
    logTap('chat_feed_circle_tap', circleId);
    void openCircleDetails(circleId);
  },
  openCircleChat(chatId: Id) {
    void openChat(chatId, { page_name: 'chats_landing' });
  },
  openPersonalChat(chatId: Id) {
    logTap('chat_dms_list_tap', locate(ChatStore).get(chatId)?.chatType);
    void openChat(chatId, { page_name: 'chats_landing' });
  },
  /** For the button on the list of direct chats. */
  startNewChat() {
    logTap('chat_dms_new_message_tap');
    void openNewMessage();
  },
};
