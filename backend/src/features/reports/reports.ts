/*
 * Takes in reports about content, people, circles and the app itself. Both mutations run inside
 * runIdempotently and take the same path: look up the reported thing on behalf of the viewer,
 * check the input, then store the report with addReport. One files it for the operators, without a
 * circle; the other files it under a circle and, for a post, also notifies the members who handle
 * reports there. The checks come before addReport, so a refused request stores nothing.
 */
import { type Circle, rightsIn } from '../../data/circles.ts';
import { type Post, getReadablePost } from '../../data/posts.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { runIdempotently } from '../../graphql/runIdempotently.ts';
import { requireFound, Refusal } from '../../refusal.ts';
import { getReadableChat } from '../chat/chats.ts';
import { getMessageWithChat } from '../chat/messages.ts';
import { notificationPartyForCircle } from '../circles/circles.ts';
import { getCommentWithPost } from '../comments/comments.ts';
import { notify } from '../notifications/notifications.ts';
import { notificationPartyForPost } from '../posts/posts.ts';
import { getReadableSlice } from '../slices/slices.ts';
import { reasonsFor } from './reportReasons.ts';
import { addReport } from './storedReports.ts';

interface OperatorReport {
  entityID: string;
  entity: string;
  reason: string;
  description: string;
}

interface CircleReport {
  anyId: string;
  circleId: string;
  reportType: string;
  reason: string;
  comment: string;
}

/** Returns the circle of the reported content, "" without one. Refuses if the reporter can't see the content. */
function findCircleIdOfContent(context: Context, entity: string, id: string): string {
  const { data, viewerId } = context;
  if (entity === 'POST') return getReadablePost(data, data.posts.get(id), viewerId).circleId;
  if (entity === 'COMMENT') return getCommentWithPost(context, id).post.circleId;
  // A chat need not belong to a circle, so a missing circleId becomes "" here and for 'CHAT'
  // below.
  if (entity === 'MESSAGE') return getMessageWithChat(context, id).chat.circleId ?? '';
  if (entity === 'CHAT') return getReadableChat(context, id).circleId ?? '';
  if (entity === 'SLICE') return getReadableSlice(context, id).circleId;
  if (entity === 'CIRCLE') return requireFound(data.circles.get(id), 'circle').id;
  // An unknown person does not match this condition and falls through to the refusal at the end.
  if (entity === 'USER' && data.people.has(id)) return '';
  // A problem with the app itself.
  if (entity === 'ALL' && !id) return '';
  // Reached for an unknown kind of entity, an unknown person, or 'ALL' combined with an id.
  throw new Refusal('NotFound', 'no such thing to report');
}

function notifyModerators({ services, viewer }: Context, circle: Circle, post: Post) {
  for (const receiverId of circle.members.keys())
    if (rightsIn(circle, receiverId).canManageReports)
      notify(services, {
        action: 'post_reported_to_circle_moderators',
        setting: null,
        fromId: viewer.id,
        receiverId,
        message: `a post in ${circle.name} was reported`,
        source: notificationPartyForCircle(circle),
        subSource: notificationPartyForPost(post),
      });
}

export const reports: Resolvers = {
  queries: {
    reportReasons: ({ entity }: { entity: string }) => reasonsFor(entity),
  },

  mutations: {
    createReport: ({ info }: { info: OperatorReport }, context) =>
      runIdempotently(context, async () => {
        const { data, viewerId: reporterId } = context;
        const { entityID: entityId, entity, reason, description } = info;
        // Called only for its refusal. The circle it returns is dropped, because a report to the
        // operators is stored without one.
        findCircleIdOfContent(context, entity, entityId);
        if (!reasonsFor(entity).some((known) => known.reason === reason))
          throw new Refusal('InvalidArgument', 'no such reason');
        addReport(data, { reporterId, circleId: '', entityId, entity, reason, description });
        return done;
      }),

    report: ({ reportInput }: { reportInput: CircleReport }, context) =>
      runIdempotently(context, async () => {
        const { data, viewerId: reporterId } = context;
        const { anyId: entityId, circleId, reportType: entity, reason, comment: description } = reportInput;
        // findCircleIdOfContent accepts more kinds, such as 'CHAT' or 'SLICE', but resolving a
        // report can delete only these three. A new kind has to be added in resolvingReports.ts as
        // well.
        if (!['POST', 'COMMENT', 'MESSAGE'].includes(entity))
          throw new Refusal('InvalidArgument', 'moderators decide on posts, comments and messages');
        // The emptiness check is needed on its own: a message in a chat without a circle yields
        // "", which would equal an empty circleId, and the report would be filed as one to the
        // operators.
        if (!circleId || findCircleIdOfContent(context, entity, entityId) !== circleId)
          throw new Refusal('InvalidArgument', 'it is not in this circle');
        addReport(data, { reporterId, circleId, entityId, entity, reason, description });
        // The lookup above has already found this post and shown that it is in this circle, which
        // is why both results are taken as present.
        if (entity === 'POST')
          notifyModerators(context, data.circles.get(circleId)!, data.posts.get(entityId)!);
        return done;
      }),
  },
};
