import { failureOf } from '../../../core/failure';
import { runGraphQLQuery } from '../../../core/graphql/runGraphQL';
import { runVoidMutation } from '../../../core/graphql/runVoidMutation';
import { readObjects, readText } from '../../../core/json';
import { mapFailure } from '../../../core/result';
import type { Report, ReportTarget, ReportEntityType, ReportReason } from '../domain/report';

export const getReportReasons = (entity: ReportEntityType) =>
  mapFailure(
    runGraphQLQuery(
      `query reportReasons($entity: ReportEntity!) { reportReasons(entity: $entity) { id reason } }`,
      (data): readonly ReportReason[] =>
        readObjects(data, 'reportReasons').map((json) => {
          const reason = readText(json, 'reason');
          return { value: reason, label: reason };
        }),
      { entity },
    ),
    failureOf('GetReportReasonsFailure'),
  );

/** Sends a report to the operators of Ombrel. */
export const createGlobalReport = (
  { entityId, entityType }: ReportTarget,
  { reason, description, requestId }: Report,
) =>
  runVoidMutation(
    'CreateGlobalReportFailure',
    `mutation createReport($info: CreateReportInput!) { createReport(info: $info) { success } }`,
    { info: { entityID: entityId, entity: entityType, reason, description } },
    { requestId },
  );

/** Sends a report to the moderators of a circle. */
export const createCircleReport = (
  { entityId, entityType, circleId, contentAuthorId = '' }: ReportTarget,
  { reason, description, requestId }: Report,
) =>
  runVoidMutation(
    'CreateCircleReportFailure',
    `mutation report($reportInput: ReportInput!) { report(reportInput: $reportInput) { success } }`,
    {
      reportInput: {
        anyId: entityId,
        circleId,
        reportType: entityType,
        reason,
        comment: description,
        contentAuthorId,
      },
    },
    { requestId },
  );
