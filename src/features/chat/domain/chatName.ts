import type { Chat } from './chat';
import { findPartner } from './findPartner';

/** What a chat is called, in lists and on its page: a direct one by the other person. */
export function chatName(chat: Chat): string {
  const partner = findPartner(chat);
  return partner ? `@${partner.username}` : chat.name;
}
