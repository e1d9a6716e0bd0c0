/*
 * Creates group chats, changes their members and updates a participant's settings. Apart from
 * creation, each mutation first gets the chat through `getChatAsParticipant`, so outsiders are
 * refused before anything else is checked. A group can also be the chat of a slice; then people
 * join through the slice, and the chat can't be renamed here.
 */
import { addChat, type Chat, joinChat, leaveChat, findParticipant } from '../../data/chats.ts';
import { isBlockedEitherWay } from '../../data/people.ts';
import { joinSlice, mayManageSlice, type Slice, sliceOfChat } from '../../data/slices.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { runIdempotently } from '../../graphql/runIdempotently.ts';
import { requireFound, Refusal } from '../../refusal.ts';
import { getReadableChat } from './chats.ts';
import { publishUnreadCount } from './deliverMessage.ts';

interface NewGroup {
  chatConfiguration: { name: string; userIds: string[] };
}

interface ChatMember {
  chatId: string;
  userId: string;
}

interface SettingsChange {
  chatId: string;
  settings: { isMuted?: boolean | null; name?: string | null };
}

/** Refuses to add a person to a group if the viewer has blocked them or was blocked by them. */
function checkNotBlocked({ data, viewerId }: Context, userId: string) {
  requireFound(data.people.get(userId), 'user');
  if (isBlockedEitherWay(data, viewerId, userId))
    throw new Refusal('FailedPrecondition', 'one has blocked the other');
}

/** Returns a chat and the signed-in person's entry in it. Refuses if they don't participate. */
function getChatAsParticipant(context: Context, chatId: string) {
  const chat = getReadableChat(context, chatId);
  const participant = findParticipant(chat, context.viewerId);
  // `getReadableChat` also allows non-participants to read the chat of a public circle.
  if (!participant) throw new Refusal('PermissionDenied', 'not a participant');
  return { chat, participant };
}

/**
 * Muting works in any type of chat, so `updateChatSettings` calls this only for a new name.
 */
function checkIsGroup({ type }: Chat) {
  if (type !== 'GROUP') throw new Refusal('FailedPrecondition', 'this is no group chat');
}

/** Adds a person to a slice through its chat, with the same restrictions as joining the slice itself. */
function addToSlice({ data, viewerId }: Context, slice: Slice, userId: string) {
  // Also refuses if the circle itself isn't found, since the missing result counts as no
  // membership.
  if (!data.circles.get(slice.circleId)?.members.has(userId))
    throw new Refusal('FailedPrecondition', 'not a member of its circle');
  // Anybody in the chat may add people to a slice that isn't private.
  if (slice.isPrivate && !mayManageSlice(data, slice, viewerId))
    throw new Refusal('PermissionDenied', 'may not let anybody into its slice');
  joinSlice(data, slice, userId);
}

export const groupChats: Resolvers = {
  mutations: {
    createGroupChat: ({ chatConfiguration: { name, userIds } }: NewGroup, context) =>
      runIdempotently(context, async () => {
        const { data, viewerId } = context;
        // Removes duplicates and the viewer: for ann, [cleo, ann, ben, ben] becomes [cleo, ben],
        // just enough for a group. The viewer's id must still be in the request.
        const others = [...new Set(userIds)].filter((id) => id !== viewerId);
        if (others.length < 2 || !userIds.includes(viewerId))
          throw new Refusal('InvalidArgument', 'a group needs at least two other people');
        // Checks everybody before the chat is added, so one refusal means that no group is
        // created. Only blocks between the viewer and each other person count.
        for (const id of others) checkNotBlocked(context, id);
        return addChat(data, { type: 'GROUP', name, people: [viewerId, ...others] });
      }),

    addUserToChat({ chatId, userId }: ChatMember, context) {
      const { chat } = getChatAsParticipant(context, chatId);
      checkIsGroup(chat);
      checkNotBlocked(context, userId);
      // A slice keeps members of its own, so the person has to join the slice rather than just its
      // chat.
      const slice = sliceOfChat(context.data, chat);
      if (slice) addToSlice(context, slice, userId);
      else joinChat(chat, userId, context.data.now());
      return done;
    },

    removeUserFromChat({ chatId, userId }: ChatMember, context) {
      const { chat, participant } = getChatAsParticipant(context, chatId);
      checkIsGroup(chat);
      if (participant.role !== 'DIRECTOR') throw new Refusal('PermissionDenied', 'only its director may');
      // The person needn't be in the group: removing an outsider ends with `done` too.
      leaveChat(chat, userId);
      context.services.live.unsubscribe(userId, chat.id);
      // Goes to the person's own channel, which still reaches them after they were unsubscribed
      // from the chat's.
      publishUnreadCount(context.services, chat, userId);
      return done;
    },

    updateChatSettings({ chatId, settings: { isMuted, name } }: SettingsChange, context) {
      const { chat, participant } = getChatAsParticipant(context, chatId);
      // Null or a missing name leaves the name alone. An empty text is stored, and the chat is
      // then shown under its participants' usernames.
      if (typeof name === 'string') {
        checkIsGroup(chat);
        if (sliceOfChat(context.data, chat))
          throw new Refusal('FailedPrecondition', 'the chat of a slice has the name of the slice');
        chat.name = name;
      }
      // Null or undefined keeps the present value, while false unmutes. A refused name throws
      // earlier, so then this doesn't change either.
      participant.isMuted = isMuted ?? participant.isMuted;
      return done;
    },
  },
};
