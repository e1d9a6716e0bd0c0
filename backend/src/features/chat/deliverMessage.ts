import { type Chat, otherIn, unreadCount } from '../../data/chats.ts';
import { addMessage, type Message, type NewMessage } from '../../data/messages.ts';
import type { Services } from '../../services.ts';
import { wholeMessage } from './wholeMessage.ts';

/** Stores a message, publishes it to the chat's subscribers, and updates the other participants' unread count. */
export function deliverMessage(services: Services, chat: Chat, written: NewMessage): Message {
  const other = chat.participants.get(otherIn(chat, written.authorId) ?? '');
  if (other) other.hasLeft = false;
  const message = addMessage(services.data, chat, written);
  publishMessage(services, 'message.new', message);
  for (const id of chat.participants.keys())
    if (id !== message.authorId) publishUnreadCount(services, chat, id);
  return message;
}

export function publishMessage(
  services: Services,
  event: 'message.new' | 'message.updated',
  message: Message,
) {
  const payload = services.serializeForEvent('ChatMessage', message, wholeMessage);
  services.live.publish(message.chatId, { event, payload });
}

/** Publishes a chat's current unread count to a person. */
export function publishUnreadCount({ live }: Services, chat: Chat, personId: string) {
  const unreadMessagesCount = unreadCount(chat, personId);
  live.publish(personId, {
    event: 'chat.updated',
    payload: { chatId: chat.id, unreadMessagesCount, chatType: chat.type },
  });
}
