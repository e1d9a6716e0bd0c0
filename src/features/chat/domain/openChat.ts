import { openPage } from '../../../core/navigation/navigation';
import type { Id } from '../../../core/paging';
import type { ChatOrigin } from './trackChatEvents';

/** Opens a chat of any kind. The page reads what isn't known of it yet, and reports the opening where it has an origin. */
export const openChat = (chatId: Id, origin?: ChatOrigin) => openPage('Chat', { chatId, origin });
