import { registerLinkTargets } from '../../core/navigation/linkTargets';
import { registerPages, type PageOf } from '../../core/navigation/pages';
import type { Id } from '../../core/paging';
import type { ChatMessage } from './domain/chatMessage';
import type { ChatOrigin } from './domain/trackChatEvents';

declare module '../../core/navigation/pages' {
  interface Pages {
    /** `isWriting` focuses the message field. */
    Chat: PageOf<{ chatId: Id; origin?: ChatOrigin; isWriting?: boolean }>;
    /** For writing to users with whom there may be no chat yet. */
    NewMessage: PageOf;
    GroupSettings: PageOf<{ chatId: Id }, 'groupAbandoned'>;
    AddChatMembers: PageOf<{ chatId: Id }>;
    /** The pictures and videos of a message. `initialIndex` is the one to show first. */
    ChatAttachments: PageOf<{ message: ChatMessage; initialIndex: number }>;
  }
}

export function registerChat() {
  registerPages({
    Chat: { load: () => import('./ui/ChatPage'), path: ({ chatId }) => `/chat/${chatId}` },
    NewMessage: { load: () => import('./ui/new_message/NewMessagePage') },
    GroupSettings: { load: () => import('./ui/settings/GroupSettingsPage') },
    AddChatMembers: { load: () => import('./ui/settings/AddChatMembersPage') },
    ChatAttachments: { load: () => import('./ui/ChatAttachmentsPage'), animation: 'fade' },
  });
  registerLinkTargets({
    chat: ({ id }) => ({ name: 'Chat', params: { chatId: id, origin: { page_name: 'chat_deep_link' } } }),
  });
}
