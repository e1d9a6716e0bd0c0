import { DeepLinkHandler } from '../../core/navigation/DeepLinkHandler';
import { openPage } from '../../core/navigation/navigation';
import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { Id } from '../../core/paging';
import { locate } from '../../dependency_injection/locator';
import type { Chat } from './domain/chat';
import type { ChatMessage } from './domain/chatMessage';

declare module '../../core/navigation/pages' {
  interface Pages {
    Chat: PageOf<{ chat: Chat }>;
    /** For a chat of which only the id is known, such as from a link. It makes room for the chat. */
    ChatLoader: PageOf<{ chatId: Id }>;
    /** The pictures and videos of a message, beginning with one of them. */
    ChatAttachments: PageOf<{ message: ChatMessage; startsWith: number }>;
  }
}

export function registerChat() {
  registerPages({
    Chat: { load: () => import('./ui/ChatPage'), path: ({ chat }) => `/chat/${chat.id}` },
    ChatLoader: { load: () => import('./ui/ChatLoaderPage'), path: ({ chatId }) => `/chat/${chatId}` },
    ChatAttachments: { load: () => import('./ui/ChatAttachmentsPage'), animation: 'fade' },
  });
  locate(DeepLinkHandler).addTargets({
    chat: ({ id }) => openPage('ChatLoader', { chatId: id }, { root: true }),
  });
}
