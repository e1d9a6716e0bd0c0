import type { PaginatedList } from '../../../../core/paging';
import type { ChatMessage, ChatMessageReaction } from '../chatMessage';
import type { ChatEvent } from './chatEvent';

/** The stored messages of a chat, newest first, without gaps. Applying an event twice changes nothing. */
type Messages = readonly ChatMessage[];

export function applyChatEvent(messages: Messages, event: ChatEvent): Messages {
  switch (event.type) {
    case 'message.new':
      return withNewMessage(messages, event.message);
    case 'message.sent':
      // The version from the live event is at least as recent.
      return messages.some(({ id }) => id === event.message.id)
        ? messages
        : [{ ...event.message, status: 'created' }, ...messages];
    case 'message.updated':
      return changeMessage(messages, event.message.id, (known) => ({
        ...withOwnReactions(event.message, known),
        status: known.status,
      }));
    case 'message.reacted':
      return changeMessage(messages, event.messageId, (known) => ({
        ...known,
        reactions: withReaction(known.reactions, event),
      }));
    case 'message.deleted':
      return withoutMessage(messages, event.messageId);
  }
}

/**
 * Merges the newest page, or several joined ones, with the known messages. A known message that is missing from
 * `newest`, although it falls into the time that `newest` covers, was deleted. Returns `newest` itself if no older ones
 * remain, and undefined if there may be a gap between the two.
 */
export function mergeNewestPages(
  known: PaginatedList<ChatMessage>,
  newest: PaginatedList<ChatMessage>,
): PaginatedList<ChatMessage> | undefined {
  const last = newest.items.at(-1);
  const joinIndex = known.items.findIndex(({ id }) => id === last?.id);
  const older = joinIndex < 0 ? [] : known.items.slice(joinIndex + 1);
  if (older.length > 0 && newest.pageInfo.hasNextPage)
    return { ...known, items: [...newest.items, ...older] };
  const ids = new Set(newest.items.map(({ id }) => id));
  const overlaps = known.items.length === 0 || known.items.some(({ id }) => ids.has(id));
  return overlaps || !newest.pageInfo.hasNextPage ? newest : undefined;
}

/**
 * Adds a message from a live event. These events arrive in the back end's order, but the response to a send may arrive
 * before them. So the new message is older than sent messages whose own event is still pending.
 */
function withNewMessage(messages: Messages, message: ChatMessage): Messages {
  const known = messages.find(({ id }) => id === message.id);
  if (known?.status === 'viewed') return messages;
  const others = messages.filter((other) => other !== known);
  const firstViewedIndex = others.findIndex(({ status }) => status === 'viewed');
  const index = firstViewedIndex < 0 ? others.length : firstViewedIndex;
  const newMessage: ChatMessage = known ? { ...known, status: 'viewed' } : message;
  return [...others.slice(0, index), newMessage, ...others.slice(index)];
}

const changeMessage = (
  messages: Messages,
  messageId: string,
  apply: (known: ChatMessage) => ChatMessage,
): Messages => messages.map((message) => (message.id === messageId ? apply(message) : message));

/** Also removes its quote from replies. */
const withoutMessage = (messages: Messages, messageId: string): Messages =>
  messages.flatMap((message) => {
    if (message.id === messageId) return [];
    return message.replyContent?.id === messageId ? [{ ...message, replyContent: undefined }] : [message];
  });

/** Live events are the same for all members. Which reactions are the user's own is known only from `known`. */
const withOwnReactions = (message: ChatMessage, known: ChatMessage): ChatMessage => ({
  ...message,
  reactions: message.reactions.map((newReaction) => ({
    ...newReaction,
    hasReacted: known.reactions.some(
      ({ reaction, hasReacted }) => hasReacted && reaction === newReaction.reaction,
    ),
  })),
});

/** The reaction that changed last comes last. */
function withReaction(
  reactions: readonly ChatMessageReaction[],
  { reaction, count, hasReacted }: Extract<ChatEvent, { type: 'message.reacted' }>,
): readonly ChatMessageReaction[] {
  const known = reactions.find((other) => other.reaction === reaction);
  const others = reactions.filter((other) => other !== known);
  if (count === 0) return others;
  return [...others, { reaction, count, hasReacted: hasReacted ?? known?.hasReacted ?? false }];
}
