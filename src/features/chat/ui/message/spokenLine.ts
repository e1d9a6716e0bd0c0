import type { Strings } from '../../../../localization/textTable';
import type { ChatMessage } from '../../domain/chatMessage';
import { messagePreviewText } from './messagePreviewText';

/** For screen readers. Words and posts need the name of who sent them; what else there is brings it along. */
export function spokenLine(message: ChatMessage, texts: Strings): string {
  const isPost = message.component?.type === 'POST';
  const words = message.content || (isPost ? texts.postLabel : '');
  return words ? `@${message.author.username}: ${words}` : messagePreviewText(message, texts);
}
