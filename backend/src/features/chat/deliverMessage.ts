/*
 * Brings new and changed messages to the people in a chat. Messages go to the channel named by the
 * chat's id, unread counts to each person's own channel.
 */
import { type Chat, otherParticipantId, countUnread } from '../../data/chats.ts';
import { addMessage, type Message, type NewMessage } from '../../data/messages.ts';
import type { Services } from '../../services.ts';
import { messageEventQuery } from './messageEventQuery.ts';

/** Stores a message, publishes it to the chat's subscribers, and updates the other participants' unread count. */
export function deliverMessage(services: Services, chat: Chat, newMessage: NewMessage): Message {
  // If the other person had left the chat, a new message brings it back for them. This happens
  // before the message is stored and published.
  const otherParticipant = chat.participants.get(otherParticipantId(chat, newMessage.authorId) ?? '');
  if (otherParticipant) otherParticipant.hasLeft = false;
  const message = addMessage(services.data, chat, newMessage);
  publishMessage(services, 'message.new', message);
  for (const id of chat.participants.keys())
    if (id !== message.authorId) publishUnreadCount(services, chat, id);
  return message;
}

/**
 * Also serves messages that change later, such as when their link previews have loaded.
 */
export function publishMessage(
  services: Services,
  event: 'message.new' | 'message.updated',
  message: Message,
) {
  const payload = services.serializeForEvent('ChatMessage', message, messageEventQuery);
  services.live.publish(message.chatId, { event, payload });
}

/** Publishes a chat's current unread count to a person. */
export function publishUnreadCount({ live }: Services, chat: Chat, personId: string) {
  // Counted at the time of the call, so a message must be stored before.
  const unreadMessagesCount = countUnread(chat, personId);
  live.publish(personId, {
    event: 'chat.updated',
    payload: { chatId: chat.id, unreadMessagesCount, chatType: chat.type },
  });
}
