import { success } from '../../../core/result';
import { strings } from '../../../localization/strings';
import { getReportReasons } from '../data/reportsRepository';
import type { Reported, ReportReason } from './report';

/** What the moderators of a circle are told, in the order in which it is offered. */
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

export const loadReportReasons = async ({ circleId, entityType }: Reported) =>
  circleId ? success(getDefaultReportReasons()) : getReportReasons(entityType);

/** These say little by themselves. The back end may name them in the language of whoever reports. */
export const wantsDescription = (reason: string) =>
  ['other', strings().reportReasonOther, strings().reportReasonTechnicalIssue].some(
    (vague) => vague.toLowerCase() === reason.toLowerCase(),
  );
