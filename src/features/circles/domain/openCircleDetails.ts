import { openPage } from '../../../core/navigation/navigation';
import { closeSheets } from '../../../core/overlays/overlays';
import type { Id } from '../../../core/paging';

/** Opens a circle's page from wherever one comes. Ends when the person is back. */
export function openCircleDetails(circleId: Id) {
  void closeSheets();
  return openPage('CircleDetails', { circleId });
}
