import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readObject, readText, type JsonObject } from '../../../core/json';
import { connectionFields, parseConnection, type CursorInput, type Id } from '../../../core/paging';
import { mapFailure } from '../../../core/result';
import { basicPersonFields, parseBasicPerson } from '../../../core/session/person';
import { commentFields, parseCommentWithoutReplies } from '../../comments/domain/comment';
import { reviewedTypes, type CircleReport, type CircleReportsFilterBy } from '../domain/circleReport';

export const getCircleReports = (circleId: Id, filterBy: CircleReportsFilterBy, cursor: CursorInput) =>
  mapFailure(
    runGraphQLQuery(
      `query($circleId: ID!, $cursor: CursorInput!, $filterBy: CircleReportsFilterBy!) {
        circleReportsConnection(
          circleReportsConnectionInput: { circleId: $circleId, cursor: $cursor, filterBy: $filterBy }
        ) {
          ${connectionFields(`reportId anyId reportType status resolvedAt
            moderator { ${basicPersonFields} } reporter { ${basicPersonFields} } contentAuthor { ${basicPersonFields} }`)}
        }
      }`,
      (data) =>
        parseConnection(readObject(data, 'circleReportsConnection'), (node) => parseReport(circleId, node)),
      { circleId, cursor, filterBy },
    ),
    failureOf('GetReportsFailure'),
  );

function parseReport(circleId: Id, json: JsonObject): CircleReport {
  const type = readText(json, 'reportType');
  const entityType = reviewedTypes.find((known) => known === type);
  if (!entityType) throw new Error(`unknown report type: ${type}`);
  return {
    id: readText(json, 'reportId'),
    circleId,
    entityType,
    entityId: readText(json, 'anyId'),
    contentAuthor: parseBasicPerson(readObject(json, 'contentAuthor')),
    reporter: parseBasicPerson(readObject(json, 'reporter')),
    resolved:
      readText(json, 'status') === 'RESOLVED'
        ? { moderator: parseBasicPerson(readObject(json, 'moderator')), at: readText(json, 'resolvedAt') }
        : undefined,
  };
}

export const resolveReport = (circleId: Id, reportId: Id, fullFill: boolean) =>
  runVoidMutation(
    'ResolveReportFailure',
    `mutation($circleId: ID!, $reportId: ID!, $fullFill: Boolean!) {
      resolveReport(resolveReportInput: { circleId: $circleId, reportId: $reportId, fullFill: $fullFill }) { success }
    }`,
    { circleId, reportId, fullFill },
  );

/** Loads a reported comment with its text, even if it was deleted since. */
export const getReportedComment = (id: Id) =>
  mapFailure(
    runGraphQLQuery(
      `query($id: ID!) { getComment(id: $id) { ${commentFields} postId } }`,
      (data) => {
        const json = readObject(data, 'getComment');
        return { comment: parseCommentWithoutReplies(json), postId: readText(json, 'postId') };
      },
      { id },
    ),
    failureOf('GetCommentByIdFailure'),
  );
