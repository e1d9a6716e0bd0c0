import type { Chat } from './chat';
import { findPartner } from './findPartner';

/** The name shown for a chat. A direct chat is named after the other user. */
export function chatName(chat: Chat): string {
  const partner = findPartner(chat);
  return partner ? `@${partner.username}` : chat.name;
}
