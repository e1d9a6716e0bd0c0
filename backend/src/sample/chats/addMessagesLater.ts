import type { Chat } from '../../data/chats.ts';

/** Defers creating a chat's sample messages until `messages` is first accessed, since most tests use few chats. */
export function addMessagesLater(chat: Chat, count: number, addMessages: () => void) {
  const { messages } = chat;
  chat.lastMessageNumber = count;
  Object.defineProperty(chat, 'messages', {
    configurable: true,
    get() {
      Object.defineProperty(chat, 'messages', { value: messages });
      // Restore the counter afterwards: if `addMessage` triggered this access, it has already counted the new message.
      const { lastMessageNumber } = chat;
      chat.lastMessageNumber = 0;
      addMessages();
      chat.lastMessageNumber = lastMessageNumber;
      return messages;
    },
  });
}
