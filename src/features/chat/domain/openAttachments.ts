import { openPage } from '../../../core/navigation/navigation';
import type { ChatMessage } from './chatMessage';

/** Shows the pictures and videos of a message in full screen, starting at this index. */
export const openAttachments = (message: ChatMessage, initialIndex = 0) =>
  openPage('ChatAttachments', { message, initialIndex });
