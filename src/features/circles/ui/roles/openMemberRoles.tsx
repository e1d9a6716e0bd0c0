import { openSheet } from '../../../../core/overlays/overlays';
import type { Id } from '../../../../core/paging';
import { AssignRolesSheet } from './AssignRolesSheet';

/** Lets somebody say which roles a member holds. Ends when the sheet has closed. */
export const openMemberRoles = (circleId: Id, userId: Id) =>
  openSheet<void>((close) => (
    <AssignRolesSheet circleId={circleId} userId={userId} onClose={() => close()} />
  ));
