import { trackAnalyticsEvent } from '../../../core/analytics/events';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import type { Chat } from './chat';

const chatTypeNames = { SINGLE: 'dm', GROUP: 'group', CIRCLE: 'circle' } as const;

const reactionNames: Record<string, string> = {
  '❤️': 'heart',
  '👍': 'thumbsUp',
  '👎': 'thumbsDown',
  '🔥': 'fire',
  '🤔': 'thinking',
};

function chatProperties({ id, chatType }: Chat) {
  const { user } = locate(UserStore).value;
  return { chatType: chatTypeNames[chatType], userName: user.username, chatId: id, attribution: user.id };
}

/** Where a chat was opened from. `chatType` replaces the chat's own type in the event. */
export interface ChatOrigin {
  readonly page_name:
    | 'chats_landing'
    | 'chat_deep_link'
    | 'circle_bottom_sheet'
    | 'discover_explore'
    | 'discover_circles'
    | 'slice_details';
  readonly chatType?: 'feed';
}

export const trackChatOpened = (chat: Chat, origin: ChatOrigin) =>
  trackAnalyticsEvent('Chat Opened', {
    button_name: 'Button Chat Open',
    ...chatProperties(chat),
    ...origin,
  });

/** Reactions are tracked as messages, too. */
export const trackMessageSent = (chat: Chat, reaction?: string) =>
  trackAnalyticsEvent('Chat Message Sent', {
    button_name: 'Button Chat Message Sent',
    page_name: chat.chatType === 'GROUP' ? 'chat_group' : 'chat_circle',
    ...chatProperties(chat),
    chatReaction: reaction && (reactionNames[reaction] ?? 'empty'),
  });
