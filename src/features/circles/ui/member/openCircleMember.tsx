import { openSheet } from '../../../../core/overlays/overlays';
import type { Id } from '../../../../core/paging';
import { CircleMemberSheet } from './CircleMemberSheet';

/** Shows who somebody in a circle is, and what one can do with them. Whoever edits their roles does so in its place. */
export async function openCircleMember(circleId: Id, userId: Id, editRoles: (userId: Id) => void) {
  const wantsRoles = await openSheet<true>((close) => (
    <CircleMemberSheet circleId={circleId} userId={userId} onClose={close} />
  ));
  if (wantsRoles) editRoles(userId);
}
