import { type Circle, rightsIn } from '../../data/circles.ts';
import { type Post, postFor } from '../../data/posts.ts';
import { type Answers, done } from '../../graphql/answers.ts';
import type { Context } from '../../graphql/Context.ts';
import { once } from '../../graphql/once.ts';
import { found, Refusal } from '../../refusal.ts';
import { chatFor } from '../chat/chats.ts';
import { messageFor } from '../chat/messages.ts';
import { partyOfCircle } from '../circles/circles.ts';
import { placeOf } from '../comments/comments.ts';
import { notify } from '../notifications/notifications.ts';
import { partyOfPost } from '../posts/posts.ts';
import { sliceFor } from '../slices/slices.ts';
import { reasonsFor } from './reportReasons.ts';
import { addReport } from './storedReports.ts';

interface GlobalReport {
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
function circleOf(context: Context, entity: string, id: string): string {
  const { data, viewerId } = context;
  if (entity === 'POST') return postFor(data, data.posts.get(id), viewerId).circleId;
  if (entity === 'COMMENT') return placeOf(context, id).post.circleId;
  if (entity === 'MESSAGE') return messageFor(context, id).chat.circleId ?? '';
  if (entity === 'CHAT') return chatFor(context, id).circleId ?? '';
  if (entity === 'SLICE') return sliceFor(context, id).circleId;
  if (entity === 'CIRCLE') return found(data.circles.get(id), 'circle').id;
  if (entity === 'USER' && data.people.has(id)) return '';
  // A problem with the app itself.
  if (entity === 'ALL' && !id) return '';
  throw new Refusal('NotFound', 'no such thing to report');
}

function tellModerators({ services, viewer }: Context, circle: Circle, post: Post) {
  for (const receiverId of circle.members.keys())
    if (rightsIn(circle, receiverId).canManageReports)
      notify(services, {
        action: 'post_reported_to_circle_moderators',
        setting: null,
        fromId: viewer.id,
        receiverId,
        message: `a post in ${circle.name} was reported`,
        source: partyOfCircle(circle),
        subSource: partyOfPost(post),
      });
}

export const reports: Answers = {
  queries: {
    reportReasons: ({ entity }: { entity: string }) => reasonsFor(entity),
  },

  mutations: {
    createReport: ({ info }: { info: GlobalReport }, context) =>
      once(context, async () => {
        const { data, viewerId: reporterId } = context;
        const { entityID: entityId, entity, reason, description } = info;
        circleOf(context, entity, entityId);
        if (!reasonsFor(entity).some((known) => known.reason === reason))
          throw new Refusal('InvalidArgument', 'no such reason');
        addReport(data, { reporterId, circleId: '', entityId, entity, reason, description });
        return done;
      }),

    report: ({ reportInput }: { reportInput: CircleReport }, context) =>
      once(context, async () => {
        const { data, viewerId: reporterId } = context;
        const { anyId: entityId, circleId, reportType: entity, reason, comment: description } = reportInput;
        if (!['POST', 'COMMENT', 'MESSAGE'].includes(entity))
          throw new Refusal('InvalidArgument', 'moderators decide on posts, comments and messages');
        if (!circleId || circleOf(context, entity, entityId) !== circleId)
          throw new Refusal('InvalidArgument', 'it is not in this circle');
        addReport(data, { reporterId, circleId, entityId, entity, reason, description });
        if (entity === 'POST')
          tellModerators(context, data.circles.get(circleId)!, data.posts.get(entityId)!);
        return done;
      }),
  },
};
