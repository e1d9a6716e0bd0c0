import { success } from '../../../core/result';
import { strings } from '../../../localization/strings';
import { getReportReasons } from '../data/reportsRepository';
import type { ReportTarget, ReportReason } from './report';

/** The reasons for reports to a circle's moderators, in display order. */
function getDefaultReportReasons(): readonly ReportReason[] {
  const texts = strings();
  return [
    { value: 'OTHER', label: texts.reasonOther },
    { value: 'SPAM', label: texts.reasonSpam },
    { value: 'SEXUAL_CONTENT', label: texts.reasonSexualContent },
    { value: 'GRAPHIC_CONTENT', label: texts.reasonGraphicContent },
    { value: 'USER_UNDER_13', label: texts.reasonUserUnder13 },
  ];
}

export const loadReportReasons = async ({ circleId, entityType }: ReportTarget) =>
  circleId ? success(getDefaultReportReasons()) : getReportReasons(entityType);

/** True for vague reasons such as "other". The back end may return them in the user's language. */
export const needsDescription = (reason: string) =>
  ['other', strings().reportReasonOther, strings().reportReasonTechnicalIssue].some(
    (vagueReason) => vagueReason.toLowerCase() === reason.toLowerCase(),
  );
