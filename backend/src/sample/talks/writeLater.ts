import type { Chat } from '../../data/chats.ts';

/** Writes the messages of a chat when somebody first looks at them: most tests look at few chats. */
export function writeLater(chat: Chat, count: number, write: () => void) {
  const { messages } = chat;
  chat.messagesEver = count;
  Object.defineProperty(chat, 'messages', {
    configurable: true,
    get() {
      Object.defineProperty(chat, 'messages', { value: messages });
      // A new message can be the reason for looking: it has its number already.
      const { messagesEver } = chat;
      chat.messagesEver = 0;
      write();
      chat.messagesEver = messagesEver;
      return messages;
    },
  });
}
