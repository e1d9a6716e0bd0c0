import type { OperationFailure } from '../../../core/failure';
import type { Result } from '../../../core/result';
import { trackCircleEvent } from '../../circles/domain/circleEvents';
import { createCircleReport, createGlobalReport } from '../data/reportsRepository';
import type { Report, ReportTarget } from './report';

/**
 * Sends a report. Not retried automatically after a lost response, because some back ends would store a duplicate. The
 * user can send it again.
 */
export function sendReport(target: ReportTarget, report: Report): Promise<Result<OperationFailure, void>> {
  const { circleId, entityType } = target;
  if (circleId) trackCircleEvent('Circle Reported', { id: circleId }, { report_type: entityType });
  return (circleId ? createCircleReport : createGlobalReport)(target, report);
}
