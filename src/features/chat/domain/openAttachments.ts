import { openPage } from '../../../core/navigation/navigation';
import type { ChatMessage } from './chatMessage';

/** Shows the pictures and videos of a message, each as large as the screen. */
export const openAttachments = (message: ChatMessage, startsWith = 0) =>
  openPage('ChatAttachments', { message, startsWith });
