import { openSheet } from '../../../../core/overlays/overlays';
import type { Id } from '../../../../core/paging';
import { AssignRolesSheet } from './AssignRolesSheet';

/** Opens a sheet to assign roles to a member. Calls `onChanged` after each saved change, even if the sheet closed. */
export const openMemberRoles = (circleId: Id, userId: Id, onChanged: () => void) =>
  openSheet<void>((close) => (
    <AssignRolesSheet {...{ circleId, userId, onChanged }} onClose={() => close()} />
  ));
