import { openSheet } from '../../../../core/overlays/overlays';
import type { Id } from '../../../../core/paging';
import { CircleInfoSheet } from './CircleInfoSheet';

/** Shows the rules and the members of a circle. Ends when the sheet has closed. */
export const openCircleInfo = (circleId: Id) =>
  openSheet<void>(() => <CircleInfoSheet circleId={circleId} />);
