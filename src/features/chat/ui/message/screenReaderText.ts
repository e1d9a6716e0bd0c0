import type { Strings } from '../../../../localization/textTable';
import type { ChatMessage } from '../../domain/chatMessage';
import { messagePreviewText } from './messagePreviewText';

/** Returns a message for screen readers. Adds the author's name to texts and posts; other descriptions include it. */
export function screenReaderText(message: ChatMessage, texts: Strings): string {
  const isPost = message.component?.type === 'POST';
  const text = message.content || (isPost ? texts.postLabel : '');
  return text ? `@${message.author.username}: ${text}` : messagePreviewText(message, texts);
}
