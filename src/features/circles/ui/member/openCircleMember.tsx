import { openSheet } from '../../../../core/overlays/overlays';
import type { Id } from '../../../../core/paging';
import { CircleMemberSheet } from './CircleMemberSheet';

/** Opens a sheet with a member's details and actions. It closes before `editRoles` is called. */
export async function openCircleMember(circleId: Id, userId: Id, editRoles: (userId: Id) => void) {
  const wantsToEditRoles = await openSheet<true>((close) => (
    <CircleMemberSheet circleId={circleId} userId={userId} onClose={close} />
  ));
  if (wantsToEditRoles) editRoles(userId);
}
