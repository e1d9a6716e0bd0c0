import { openPage } from '../../../../core/navigation/navigation';
import type { Chat } from '../../domain/chat';
import { trackChatOpened } from '../../domain/trackChatEvents';

/** From one of the lists of the chat tab. */
export function openChat(chat: Chat, from?: { chatType: 'feed' }) {
  trackChatOpened(chat, 'chats_landing', from);
  void openPage('Chat', { chat }, { root: true });
}
