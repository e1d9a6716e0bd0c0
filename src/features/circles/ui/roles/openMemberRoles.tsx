import { openSheet } from '../../../../core/overlays/overlays';
import type { Id } from '../../../../core/paging';
import { AssignRolesSheet } from './AssignRolesSheet';

/** Lets somebody say which roles a member holds. Each change is told once it counts, also when the sheet has closed. */
export const openMemberRoles = (circleId: Id, userId: Id, onChanged: () => void) =>
  openSheet<void>((close) => (
    <AssignRolesSheet {...{ circleId, userId, onChanged }} onClose={() => close()} />
  ));
