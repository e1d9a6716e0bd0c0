/*
 * Lets those who may manage a circle's reports list them, read the messages around a reported one,
 * and resolve reports with or without deleting the content. Each operation first passes
 * getCircleWithRight with 'canManageReports', directly or through getCircleReports. The latter
 * returns the stored Report objects themselves, so setting a resolution on one is all it takes to
 * save it. The CircleReport resolvers derive the status, the people and the content's author from
 * the stored ids at the time of the request.
 */
import { authorOf } from '../../data/people.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { requireFound, Refusal } from '../../refusal.ts';
import { deleteMessage } from '../chat/messages.ts';
import { getCircleWithRight } from '../circles/circles.ts';
import { deleteComment } from '../comments/writingComments.ts';
import { deletePost } from '../posts/deletingPosts.ts';
import { type Report, reportsOf } from './storedReports.ts';

interface ReportsQuery {
  circleId: string;
  cursor: Cursor;
  filterBy: 'ALL' | 'UNRESOLVED' | 'RESOLVED';
}

interface ResolveReportInput {
  circleId: string;
  reportId: string;
  /** Whether to delete the reported content. */
  fullFill: boolean;
}

/** Listing a circle's reports, and resolving them, for its moderators. */
export const resolvingReports: Resolvers = {
  queries: {
    circleReportsConnection(
      {
        circleReportsConnectionInput: { circleId, cursor, filterBy },
      }: { circleReportsConnectionInput: ReportsQuery },
      context,
    ) {
      // With 'UNRESOLVED' the left side is false, so a report matches when it has no resolution;
      // with 'RESOLVED' it is the other way round.
      const matches = ({ resolution }: Report) =>
        filterBy === 'ALL' || (filterBy === 'RESOLVED') === !!resolution;
      // Reports are stored oldest first, so the reversed copy starts with the newest. The
      // condition goes to pageOf instead of being applied here, so pageOf still sees a report that
      // was resolved after the previous page was read.
      return pageOf(getCircleReports(context, circleId).toReversed(), cursor, matches);
    },

    getRelatedMessages({ messageId, marginSize }: { messageId: string; marginSize: number }, context) {
      const { data } = context;
      const message = requireFound(data.messages.get(messageId), 'message');
      const chat = data.chats.get(message.chatId)!;
      // The right is checked in the circle that the message's chat belongs to, not in one named by
      // the client.
      getCircleWithRight(context, chat.circleId ?? '', 'canManageReports');
      // The right alone does not open a circle's chats: the messages are shown only around one
      // that has been reported.
      if (!reportsOf(data).some(({ entityId }) => entityId === messageId))
        throw new Refusal('NotFound', 'nobody reported this message');
      const before = chat.messages.filter(({ number }) => number < message.number).slice(-marginSize);
      const after = chat.messages.filter(({ number }) => number > message.number).slice(0, marginSize);
      // The parts are joined in the chat's stored order and then reversed, so what came after the
      // reported message is listed first.
      return [...before, message, ...after].toReversed();
    },
  },

  mutations: {
    resolveReport(
      { resolveReportInput: { circleId, reportId, fullFill } }: { resolveReportInput: ResolveReportInput },
      context,
    ) {
      // Holds only this circle's reports, so the id of a report from another circle counts as not
      // found.
      const reports = getCircleReports(context, circleId);
      const report = requireFound(
        reports.find(({ id }) => id === reportId),
        'report',
      );
      // One object serves all reports resolved by this call, so they share the moderator and the
      // time.
      const resolution = { moderatorId: context.viewerId, at: context.data.now() };
      // A report that is already resolved keeps its first moderator and time.
      report.resolution ??= resolution;
      // Without deletion, other reports of the same content stay unresolved.
      if (!fullFill) return done;
      deleteReportedContent(context, report);
      // The content is deleted, so all other reports of it are resolved too.
      for (const other of reports) if (other.entityId === report.entityId) other.resolution ??= resolution;
      return done;
    },
  },

  types: {
    CircleReport: {
      reportId: ({ id }: Report) => id,
      userId: ({ reporterId }: Report) => reporterId,
      reporter: ({ reporterId }: Report, _, { data }) => authorOf(data, reporterId),
      anyId: ({ entityId }: Report) => entityId,
      reportType: ({ entity }: Report) => entity,
      status: ({ resolution }: Report) => (resolution ? 'RESOLVED' : 'UNRESOLVED'),
      comment: ({ description }: Report) => description,
      contentAuthor: (report: Report, _, { data }) =>
        authorOf(data, findReportedContent(data, report)?.authorId ?? ''),
      resolvedAt: ({ resolution }: Report) => resolution?.at ?? null,
      // Null while the report is unresolved, and also once the moderator's account no longer
      // exists.
      moderator: ({ resolution }: Report, _, { data }) =>
        data.people.get(resolution?.moderatorId ?? '') ?? null,
    },
  },
};

/**
 * Checks the viewer's right before reading any report, then selects by the id of the circle that
 * was found.
 */
function getCircleReports(context: Context, circleId: string): Report[] {
  const { id } = getCircleWithRight(context, circleId, 'canManageReports');
  return reportsOf(context.data).filter((report) => report.circleId === id);
}

/**
 * Picks the collection by the report's entity. Other kinds have none, so the result is undefined,
 * as it is for content that can't be found.
 */
const findReportedContent = ({ posts, comments, messages }: Context['data'], { entity, entityId }: Report) =>
  ({ POST: posts, COMMENT: comments, MESSAGE: messages })[entity]?.get(entityId);

/**
 * The branches cover the three kinds that can be reported to a circle; for another kind nothing
 * happens. A message is deleted by way of its chat, which has to be looked up first.
 */
function deleteReportedContent({ data, services, viewerId }: Context, { entity, entityId }: Report) {
  if (entity === 'POST') deletePost(services, data.posts.get(entityId)!, viewerId);
  if (entity === 'COMMENT') deleteComment(data, data.comments.get(entityId)!);
  if (entity === 'MESSAGE') {
    const message = data.messages.get(entityId)!;
    deleteMessage(services, data.chats.get(message.chatId)!, message);
  }
}
