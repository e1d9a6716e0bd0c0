import { asObject, readInt, readMember, readText, type JsonObject } from '../../../../core/json';
import { ChatEventsConnection } from '../../../../core/live/liveConnections';
import { logError } from '../../../../core/logging/logger';
import type { Id } from '../../../../core/paging';
import { locate } from '../../../../dependency_injection/locator';
import type { ChatMessage } from '../chatMessage';
import { parseChatMessage } from '../parseChatMessage';
import { putLiveMessage } from '../putMessages';

/** What changes the messages of a chat, told live or by the answer to what the user did. */
export type ChatEvent =
  | { readonly type: 'message.new' | 'message.updated'; readonly message: ChatMessage }
  /** The answer to a send: the message is stored, but which ones came before it is told only live. */
  | { readonly type: 'message.sent'; readonly message: ChatMessage }
  | {
      readonly type: 'message.reacted';
      readonly messageId: Id;
      readonly reaction: string;
      readonly count: number;
      /** Only the answer to the user's own reaction says it. */
      readonly hasReacted?: boolean;
    }
  | { readonly type: 'message.deleted'; readonly messageId: Id };

const liveTypes = ['message.new', 'message.updated', 'message.reacted', 'message.deleted', ''] as const;

/** Tells live what happens to the messages of a chat; answers how to stop. `onFollowing` is that of the connection. */
export const followChat = (chatId: Id, tell: (event: ChatEvent) => void, onFollowing: () => void) =>
  locate(ChatEventsConnection).follow(
    chatId,
    (json) => {
      const event = parseChatEvent(json);
      if (event) tell(event);
    },
    onFollowing,
  );

/** Whether everything that happens in a chat one follows is told at the moment. */
export const isChatLive = (chatId: Id) => locate(ChatEventsConnection).isLive(chatId);

/** Answers undefined for what doesn't concern the messages. */
function parseChatEvent(json: JsonObject): ChatEvent | undefined {
  if (typeof json.payload !== 'object' || json.payload === null) return undefined;
  const payload = asObject(json.payload);
  const type = readMember(json, 'event', liveTypes, '');
  switch (type) {
    case 'message.new':
    case 'message.updated':
      try {
        return { type, message: putLiveMessage(parseChatMessage(payload)) };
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
