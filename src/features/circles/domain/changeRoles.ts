import { isEqual } from '../../../core/equality';
import type { OperationFailure } from '../../../core/failure';
import { ignoreAlreadyDeleted, checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import type { Id } from '../../../core/paging';
import { mapSuccess, success, successOrNull, type Result } from '../../../core/result';
import { UserStore } from '../../../core/session/UserStore';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { locate } from '../../../dependency_injection/locator';
import { getMemberRoles } from '../data/membersRepository';
import {
  addCustomRoleToUserInCircle,
  createCircleCustomRole,
  deleteCircleCustomRole,
  deleteCustomRoleFromUserInCircle,
  getCircleCustomRoles,
  updateCircleCustomRole,
  type RoleOfUser,
} from '../data/rolesRepository';
import { withChanges, type CircleCustomRole, type RoleChanges } from './circleRoles';
import { loadCircle } from './loadCircles';

export { getCircleCustomRoles } from '../data/rolesRepository';

/**
 * Counts saved roles. Lists reload when the count changes, even if the user left the form while the save was in flight.
 */
export class RoleSaveCounter extends ObservableStore<number> {
  constructor() {
    super(0);
  }
}

/** Creates the role if it has no id yet; otherwise updates it. */
export async function saveRole(
  circleId: Id,
  known: CircleCustomRole,
  changes: RoleChanges,
): Promise<Result<OperationFailure, void>> {
  const isNew = known.roleId === '';
  // A role is saved as a whole. Apply the changes to its latest version, so that changes by other users are kept.
  const latest = await getCircleCustomRoles(circleId);
  if ('failure' in latest) return latest;
  const role = withChanges(latest.value.find(({ roleId }) => roleId === known.roleId) ?? known, changes);
  const valuesOf = ({ name, emoji, color, permissions }: CircleCustomRole) => [
    name.toLowerCase(),
    emoji,
    color,
    permissions,
  ];
  const findIn = (roles: readonly CircleCustomRole[] | null) => {
    const saved = roles?.find(
      (other) => (isNew || other.roleId === role.roleId) && isEqual(valuesOf(other), valuesOf(role)),
    );
    return saved && success(saved.roleId);
  };
  const save = async (): Promise<Result<OperationFailure, Id>> =>
    // If the app closed before an earlier response arrived, the role may already exist: don't create a duplicate.
    isNew
      ? (findIn(latest.value) ?? createCircleCustomRole(circleId, role))
      : updateCircleCustomRole(circleId, role);
  const found = checkAfterLostResponse(save(), async () =>
    findIn(successOrNull(await getCircleCustomRoles(circleId))),
  );
  return mapSuccess(found, () => locate(RoleSaveCounter).publish(locate(RoleSaveCounter).value + 1));
}

export const deleteRole = (circleId: Id, roleId: Id) =>
  checkAfterLostResponse(ignoreAlreadyDeleted(deleteCircleCustomRole(circleId, roleId)), async () => {
    const left = successOrNull(await getCircleCustomRoles(circleId));
    return left && !left.some((role) => role.roleId === roleId) ? success(undefined) : undefined;
  });

/** Assigns a role to a member, or removes it. */
export function setMemberRole(circleId: Id, userId: Id, roleId: Id, isAssigned: boolean) {
  const change: (charge: RoleOfUser) => Promise<Result<OperationFailure, void>> = isAssigned
    ? addCustomRoleToUserInCircle
    : deleteCustomRoleFromUserInCircle;
  const changed = checkAfterLostResponse(change({ circleId, roleId, userId }), async () => {
    const held = successOrNull(await getMemberRoles(circleId, userId))?.roles;
    return held && held.some((role) => role.roleId === roleId) === isAssigned
      ? success(undefined)
      : undefined;
  });
  return mapSuccess(changed, () => {
    // The signed-in user's own rights have changed.
    if (userId === locate(UserStore).value.user.id) void loadCircle(circleId);
  });
}
