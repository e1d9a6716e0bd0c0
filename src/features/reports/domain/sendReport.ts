import type { OperationFailure } from '../../../core/failure';
import { sendAgainWhenLost } from '../../../core/graphql/lookWhenLost';
import type { Result } from '../../../core/result';
import { trackCircleEvent } from '../../circles/domain/circleEvents';
import { createCircleReport, createGlobalReport } from '../data/reportsRepository';
import type { Report, Reported } from './report';

export function sendReport(reported: Reported, report: Report) {
  const { circleId, entityType } = reported;
  if (circleId) trackCircleEvent('Circle Reported', { id: circleId }, { report_type: entityType });
  const send = (): Promise<Result<OperationFailure, void>> =>
    (circleId ? createCircleReport : createGlobalReport)(reported, report);
  // A report can't be looked up, but with the same request id it counts once.
  return sendAgainWhenLost(send);
}
