/*
 * Sends circle invitations and glitter bombs as components of otherwise empty direct messages, and
 * resolves components of messages for display. Both mutations check first, then deliver into the
 * direct chat of the two people, then notify the receiver. A stored component holds little more
 * than its type and ids. The type resolvers look up the circle, sender or post when a message is
 * read, so what is shown follows the current data and, for posts, the viewer.
 */
import { getOrCreateDirectChat } from '../../data/chats.ts';
import { isBanned } from '../../data/circles.ts';
import type { Message, MessageComponent } from '../../data/messages.ts';
import { isBlockedEitherWay, authorOf } from '../../data/people.ts';
import { canSeePost } from '../../data/posts.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import { runIdempotently } from '../../graphql/runIdempotently.ts';
import { Refusal } from '../../refusal.ts';
import { getCircleWithRight, notificationPartyForCircle } from '../circles/circles.ts';
import { notify } from '../notifications/notifications.ts';
import { findDirectMessageObstacle } from './checkMaySend.ts';
import { deliverMessage } from './deliverMessage.ts';

type ComponentOf<Type> = Extract<MessageComponent, { type: Type }>;

/**
 * Maps the stored component type to the GraphQL type of its payload. A new component type needs an
 * entry here, since the name selects the resolvers that run for the payload.
 */
const payloadNames = {
  CIRCLE_INVITE: 'ChatCircleInvite',
  GLITTER_BOMB: 'ChatGlitterBomb',
  POST: 'ChatMessagePost',
};

/** Message components (invitations, glitter bombs, posts), and the mutations that send the first two. */
export const messageComponents: Resolvers = {
  mutations: {
    userGlitterBomb({ targetUserID }: { targetUserID: string }, { data, services, viewer }) {
      // Both refusals come before getOrCreateDirectChat, so that a refused glitter bomb leaves no
      // new chat behind.
      if (!data.people.has(targetUserID) || targetUserID === viewer.id)
        throw new Refusal('NotFound', 'no such other user');
      if (isBlockedEitherWay(data, viewer.id, targetUserID))
        throw new Refusal('FailedPrecondition', 'one has blocked the other');
      deliverMessage(services, getOrCreateDirectChat(data, viewer.id, targetUserID), {
        authorId: viewer.id,
        content: '',
        component: { type: 'GLITTER_BOMB', senderId: viewer.id },
      });
      notify(services, {
        action: 'glitterbomb',
        fromId: viewer.id,
        receiverId: targetUserID,
        message: `${viewer.username} sent you a glitter bomb`,
        setting: 'glitterBombs',
      });
      return done;
    },

    inviteUsersToCircle: (
      { inviteToCircleInput }: { inviteToCircleInput: { circleId: string; userIDs: string[] } },
      context,
    ) =>
      runIdempotently(context, async () => {
        const { data, services, viewer } = context;
        const circle = getCircleWithRight(context, inviteToCircleInput.circleId, 'canManageUsers');
        // The set drops repeated ids, so nobody gets two invitations from one request. Unknown
        // people, members and banned people are skipped without an error, and the others are still
        // invited.
        for (const userId of new Set(inviteToCircleInput.userIDs)) {
          if (!data.people.has(userId) || circle.members.has(userId) || isBanned(data, circle, userId))
            continue;
          // An obstacle to direct messages only suppresses the chat message. The notification
          // below is sent in either case.
          if (!findDirectMessageObstacle(data, viewer.id, userId))
            deliverMessage(services, getOrCreateDirectChat(data, viewer.id, userId), {
              authorId: viewer.id,
              content: '',
              component: { type: 'CIRCLE_INVITE', circleId: circle.id, userId },
            });
          notify(services, {
            action: 'user_invited_to_a_circle',
            fromId: viewer.id,
            receiverId: userId,
            message: `${viewer.username} invited you to ${circle.name}`,
            setting: 'circleInvites',
            source: notificationPartyForCircle(circle),
          });
        }
        return circle;
      }),
  },

  types: {
    ChatMessage: {
      // For example, { type: 'POST', postId } becomes a payload with __typename 'ChatMessagePost'
      // and the same postId, which the post resolver below reads. A message without a component
      // yields its empty value unchanged.
      component: ({ component }: Message) =>
        component && {
          type: component.type,
          payload: { __typename: payloadNames[component.type], ...component },
        },
    },
    ChatCircleInvite: {
      circle: ({ circleId }: ComponentOf<'CIRCLE_INVITE'>, _, { data }) => data.circles.get(circleId),
    },
    ChatGlitterBomb: {
      sender: ({ senderId }: ComponentOf<'GLITTER_BOMB'>, _, { data }) => authorOf(data, senderId),
    },
    ChatMessagePost: {
      post({ postId }: ComponentOf<'POST'>, _, { data, viewerId }) {
        const post = data.posts.get(postId);
        // A missing post gives undefined, which is not strictly null, so it ends up as null just
        // like a deleted post or one that the viewer may not see.
        return post?.deletedAt === null && canSeePost(data, post, viewerId) ? post : null;
      },
    },
  },
};
