import { openPage } from '../../../core/navigation/navigation';
import { closeSheets } from '../../../core/overlays/overlays';
import type { Id } from '../../../core/paging';

/** Closes all sheets and opens a circle's page. Resolves when the user returns. */
export function openCircleDetails(circleId: Id) {
  void closeSheets();
  return openPage('CircleDetails', { circleId });
}
