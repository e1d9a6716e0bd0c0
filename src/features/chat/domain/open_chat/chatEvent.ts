import { asObject, readInt, readEnum, readText, type JsonObject } from '../../../../core/json';
import { ChatEventsConnection } from '../../../../core/live/liveConnections';
import { logError } from '../../../../core/logging/logger';
import type { Id } from '../../../../core/paging';
import { locate } from '../../../../dependency_injection/locator';
import type { ChatMessage } from '../chatMessage';
import { parseChatMessage } from '../parseChatMessage';
import { loadMissingEntities } from '../putMessages';

/** A change to the messages of a chat, from a live event or the response to the user's own action. */
export type ChatEvent =
  | { readonly type: 'message.new' | 'message.updated'; readonly message: ChatMessage }
  /** The response to a send. The message is stored, but only live events show its position among the others. */
  | { readonly type: 'message.sent'; readonly message: ChatMessage }
  | {
      readonly type: 'message.reacted';
      readonly messageId: Id;
      readonly reaction: string;
      readonly count: number;
      /** Set only in the response to the user's own reaction. */
      readonly hasReacted?: boolean;
    }
  | { readonly type: 'message.deleted'; readonly messageId: Id };

const liveTypes = ['message.new', 'message.updated', 'message.reacted', 'message.deleted', ''] as const;

/**
 * Subscribes to changes of a chat's messages. Returns an unsubscribe function. `onSubscribed`: see `LiveConnection`.
 */
export const subscribeToChat = (chatId: Id, onEvent: (event: ChatEvent) => void, onSubscribed: () => void) =>
  locate(ChatEventsConnection).subscribe(
    chatId,
    (json) => {
      const event = parseChatEvent(json);
      if (event) onEvent(event);
    },
    onSubscribed,
  );

/** True while all live events of a subscribed chat arrive. */
export const isChatLive = (chatId: Id) => locate(ChatEventsConnection).isLive(chatId);

/** Returns undefined for events that don't concern messages. */
function parseChatEvent(json: JsonObject): ChatEvent | undefined {
  if (typeof json.payload !== 'object' || json.payload === null) return undefined;
  const payload = asObject(json.payload);
  const type = readEnum(json, 'event', liveTypes, '');
  switch (type) {
    case 'message.new':
    case 'message.updated':
      try {
        return { type, message: loadMissingEntities(parseChatMessage(payload)) };
      } catch (error) {
        logError(error, 'unreadable live message');
        return undefined;
      }
    case 'message.reacted':
      return {
        type,
        messageId: readText(payload, 'messageId'),
        reaction: readText(payload, 'reaction'),
        count: readInt(payload, 'count'),
      };
    case 'message.deleted':
      return { type, messageId: readText(payload, 'messageId') };
    case '':
      return undefined;
  }
}
