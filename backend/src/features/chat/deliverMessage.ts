import { type Chat, otherIn, unreadCount } from '../../data/chats.ts';
import { addMessage, type Message, type Written } from '../../data/messages.ts';
import type { Services } from '../../services.ts';
import { wholeMessage } from './wholeMessage.ts';

/** Stores a message and brings it to everybody who follows the chat, and its badge to the others in it. */
export function deliverMessage(services: Services, chat: Chat, written: Written): Message {
  const other = chat.participants.get(otherIn(chat, written.authorId) ?? '');
  if (other) other.hasLeft = false;
  const message = addMessage(services.data, chat, written);
  publishMessage(services, 'message.new', message);
  for (const id of chat.participants.keys()) if (id !== message.authorId) tellUnread(services, chat, id);
  return message;
}

export function publishMessage(
  services: Services,
  event: 'message.new' | 'message.updated',
  message: Message,
) {
  const payload = services.describe('ChatMessage', message, wholeMessage);
  services.live.publish(message.chatId, { event, payload });
}

/** Tells a person how much of a chat is unread now. */
export function tellUnread({ live }: Services, chat: Chat, personId: string) {
  const unreadMessagesCount = unreadCount(chat, personId);
  live.publish(personId, {
    event: 'chat.updated',
    payload: { chatId: chat.id, unreadMessagesCount, chatType: chat.type },
  });
}
