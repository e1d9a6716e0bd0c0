import type { Strings } from '../../../../localization/textTable';
import type { ChatMessage } from '../../domain/chatMessage';

/** Returns the text of a message, or a description of its content if it has no text. */
export function messagePreviewText(
  { content, attachments, author: { username }, component }: ChatMessage,
  texts: Strings,
): string {
  if (content) return content;
  if (attachments.length > 0) return texts.sentAnAttachment(`@${username}`);
  if (component?.type === 'CIRCLE_INVITE') return texts.sentYouAnInvite(`@${username}`);
  if (component?.type === 'GLITTER_BOMB') return texts.glitterbombedYou(username);
  return '';
}
