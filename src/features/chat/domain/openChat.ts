import { openPage } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';
import type { ChatOrigin } from './trackChatEvents';

/** Opens a chat of any kind, also one that isn't loaded yet. With an `origin`, the opening is tracked. */
export const openChat = (chatId: Id, origin?: ChatOrigin) => openPage('Chat', { chatId, origin });
