import { openSheet } from '../../../../core/overlays/overlays';
import type { Id } from '../../../../core/paging';
import { CircleMemberSheet } from './CircleMemberSheet';

/** Shows who somebody in a circle is, and what one can do with them. Ends when the sheet has closed. */
export const openCircleMember = (circleId: Id, userId: Id) =>
  openSheet<void>((close) => (
    <CircleMemberSheet circleId={circleId} userId={userId} onClose={() => close()} />
  ));
