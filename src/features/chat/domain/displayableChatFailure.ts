import { makeDisplayableFailure } from '../../../core/displayableFailure';
import type { OperationFailure } from '../../../core/failure';
import type { Id } from '../../../core/paging';
import { locate } from '../../../dependency_injection/locator';
import { strings } from '../../../localization/strings';
import { chatName } from './chatName';
import { ChatStore } from './ChatStore';
import { ChatsInFront } from './unread/ChatsInFront';

/** The error that the user sees when an action in a chat has failed. */
export function displayableChatFailure({ type }: OperationFailure) {
  if (type === 'forbiddenAccess') return makeDisplayableFailure(strings().notAParticipant);
  if (type === 'permissionDenied') return makeDisplayableFailure(strings().chattingDisabledByModerators);
  return makeDisplayableFailure();
}

export type MessageContent = {
  readonly text: string;
  readonly attachments: readonly { readonly filename: string }[];
};

/**
 * Like `displayableChatFailure`, for a message that wasn't sent. Names the chat and quotes the message if the chat
 * isn't in front.
 */
export function displayableSendFailure(
  failure: OperationFailure,
  chatId: Id,
  { text, attachments }: MessageContent,
) {
  const reason = displayableChatFailure(failure);
  const chat = locate(ChatStore).get(chatId);
  if (!chat || locate(ChatsInFront).isInFront(chatId)) return reason;
  const characters = Array.from(text.trim() || attachments.map(({ filename }) => filename).join(', '));
  const quote =
    characters.length > maxQuoteLength ? [...characters.slice(0, maxQuoteLength), '…'] : characters;
  const messageReference = quote.length > 0 ? `${chatName(chat)}: “${quote.join('')}”` : chatName(chat);
  return { title: strings().messageNotSent, message: `${messageReference}\n\n${reason.message}` };
}

const maxQuoteLength = 80;
