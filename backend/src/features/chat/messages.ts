/*
 * Resolves the fields of chat messages and handles reacting, marking as read and deleting. Each
 * mutation first fetches the message together with its chat, which also checks that the viewer may
 * read that chat, and then applies its own stricter rules. Changes are made to the shared data
 * first and published to live clients afterwards. Reactions and deletions go to the chat's
 * channel, while unread counts are published for one person at a time.
 */
import { authorOf } from '../../data/people.ts';
import { type Chat, circleOfChat, findParticipant } from '../../data/chats.ts';
import { rightsIn } from '../../data/circles.ts';
import type { Data } from '../../data/data.ts';
import { removeFromChat, type LinkPreview, type Message, setMessageReaction } from '../../data/messages.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { requireFound, Refusal } from '../../refusal.ts';
import type { Services } from '../../services.ts';
import { getReadableChat, describeMember } from './chats.ts';
import { publishUnreadCount } from './deliverMessage.ts';

/** Returns a message, which may be deleted, and its chat. Refuses if the signed-in person may not read the chat. */
export function getMessageWithChat(context: Context, id: string): { chat: Chat; message: Message } {
  // Deleted messages are still found here, so callers that can't work with them must check
  // isDeleted themselves.
  const message = requireFound(context.data.messages.get(id), 'message');
  return { chat: getReadableChat(context, message.chatId), message };
}

/**
 * Authors may delete their own messages in any kind of chat. Beyond that, a circle's chat goes by
 * the rights in the circle alone, a group by its director role, and in a direct chat nobody else
 * may delete.
 */
function mayDeleteMessage(data: Data, chat: Chat, message: Message, personId: string): boolean {
  if (message.authorId === personId) return true;
  const circle = circleOfChat(data, chat);
  if (circle) return rightsIn(circle, personId).canManageMessages;
  return chat.type === 'GROUP' && findParticipant(chat, personId)?.role === 'DIRECTOR';
}

/** Deletes a message, publishes this to the chat, and updates the unread count of those who hadn't read it. */
export function deleteMessage(services: Services, chat: Chat, message: Message) {
  // Makes a repeated deletion harmless: nothing is published twice, and the mutation still reports
  // success.
  if (message.isDeleted) return;
  removeFromChat(chat, message);
  const payload = { chatId: chat.id, messageId: message.id };
  services.live.publish(chat.id, { event: 'message.deleted', payload });
  // Somebody who has read up to 4 gets a new count when message 5 is deleted, and somebody who has
  // read up to 5 doesn't. The message is already removed at this point.
  for (const [id, { readUpTo }] of chat.participants)
    if (readUpTo < message.number && id !== message.authorId) publishUnreadCount(services, chat, id);
}

/**
 * Creates the resolvers for both adding and withdrawing a reaction, which differ only in the flag.
 */
const createReactionResolver =
  (hasReacted: boolean) =>
  ({ messageId, reaction }: { messageId: string; reaction: string }, context: Context) => {
    const { services, viewerId } = context;
    const { chat, message } = getMessageWithChat(context, messageId);
    if (message.isDeleted) throw new Refusal('NotFound', 'the message is deleted');
    // Being able to read the chat isn't enough, as a circle's chat can have readers who don't take
    // part in it.
    if (!findParticipant(chat, viewerId)) throw new Refusal('PermissionDenied', 'not a participant');
    if (!reaction.trim()) throw new Refusal('InvalidArgument', 'the reaction is empty');
    const count = setMessageReaction(message, viewerId, reaction, hasReacted);
    // The event goes to the whole chat, so it leaves out hasReacted, which holds only for the
    // person who reacted.
    services.live.publish(chat.id, { event: 'message.reacted', payload: { messageId, reaction, count } });
    return { reaction, hasReacted, count };
  };

/** Reacting to messages, marking them as read, and deleting them. */
export const messages: Resolvers = {
  mutations: {
    reactToMessage: createReactionResolver(true),
    unreactToMessage: createReactionResolver(false),

    markMessageAsRead({ messageId }: { messageId: string }, context) {
      const { chat, message } = getMessageWithChat(context, messageId);
      const reader = findParticipant(chat, context.viewerId);
      // Non-members who read a circle's chat have no unread count.
      if (reader) {
        // The mark never moves back: after reading up to 7, marking message 5 leaves it at 7.
        reader.readUpTo = Math.max(reader.readUpTo, message.number);
        publishUnreadCount(context.services, chat, context.viewerId);
      }
      return done;
    },

    deleteMessage({ messageId }: { messageId: string }, context) {
      const { data, services, viewerId } = context;
      const { chat, message } = getMessageWithChat(context, messageId);
      if (!mayDeleteMessage(data, chat, message, viewerId))
        throw new Refusal('PermissionDenied', 'the message is somebody else’s');
      // Calls the function above and not this resolver, which shares its name but is only a
      // property.
      deleteMessage(services, chat, message);
      return done;
    },
  },

  types: {
    ChatMessage: {
      type: ({ component }: Message) => (component ? 'COMPONENT' : 'TEXT'),
      author: ({ authorId }: Message, _, { data }) => authorOf(data, authorId),
      member({ chatId, authorId }: Message, _, { data }) {
        const chat = data.chats.get(chatId)!;
        // Authors who have left the chat are still shown as author, but have no member entry.
        return findParticipant(chat, authorId) ? describeMember(data, chat, authorId) : null;
      },
      reactions: ({ reactions }: Message, _, { viewerId }) =>
        [...reactions].map(([reaction, people]) => ({
          reaction,
          hasReacted: people.has(viewerId),
          count: people.size,
        })),
      attachments: ({ attachmentIds }: Message, _, { data }) =>
        attachmentIds.map((id) => data.attachments.get(id)),
      embeds: ({ previews }: Message) => previews,
      replyContent({ repliedToId }: Message, _, { data }) {
        const original = data.messages.get(repliedToId);
        // A reply outlives its original: once that is deleted, the reply shows no quoted message.
        return original?.isDeleted ? null : (original ?? null);
      },
    },
    ChatEmbed: {
      // The absolute address must follow the spread, or the stored one would overwrite it.
      linkMetaData: ({ linkMetaData }: LinkPreview, _, { absoluteUrl }) => ({
        ...linkMetaData,
        imageUrl: absoluteUrl(linkMetaData.imageUrl),
      }),
    },
  },
};
