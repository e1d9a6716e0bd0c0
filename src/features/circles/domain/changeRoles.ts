import { isEqual } from '../../../core/equality';
import type { OperationFailure } from '../../../core/failure';
import { ignoreAlreadyDeleted, checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import type { Id } from '../../../core/paging';
import { mapSuccess, success, successOrNull, type Result } from '../../../core/result';
import { UserStore } from '../../../core/session/UserStore';
import { ChangeSignal } from '../../../core/state/ChangeSignal';
import { locate } from '../../../dependency_injection/locator';
import { getMemberRoles } from '../data/membersRepository';
import {
  addCustomRoleToUserInCircle,
  createCircleCustomRole,
  deleteCircleCustomRole,
  deleteCustomRoleFromUserInCircle,
  getCircleCustomRoles,
  updateCircleCustomRole,
  type RoleAssignment,
} from '../data/rolesRepository';
import { withChanges, type CircleCustomRole, type RoleChanges } from './circleRoles';
import { loadCircle } from './loadCircles';

export { getCircleCustomRoles } from '../data/rolesRepository';

/** Changes when the user has saved a role. */
export const savedRoles = new ChangeSignal();

/** Creates the role if it has no id yet; otherwise updates it. */
export async function saveRole(
  circleId: Id,
  initialRole: CircleCustomRole,
  changes: RoleChanges,
): Promise<Result<OperationFailure, void>> {
  const isNew = initialRole.roleId === '';
  // A role is saved as a whole. Apply the changes to its latest version, so that changes by other users are kept.
  const latestRoles = await getCircleCustomRoles(circleId);
  if ('failure' in latestRoles) return latestRoles;
  const role = withChanges(
    latestRoles.value.find(({ roleId }) => roleId === initialRole.roleId) ?? initialRole,
    changes,
  );
  const getComparableValues = ({ name, emoji, color, permissions }: CircleCustomRole) => [
    name.toLowerCase(),
    emoji,
    color,
    permissions,
  ];
  const findSavedRole = (roles: readonly CircleCustomRole[] | null) => {
    const savedRole = roles?.find(
      (other) =>
        (isNew || other.roleId === role.roleId) &&
        isEqual(getComparableValues(other), getComparableValues(role)),
    );
    return savedRole && success(savedRole.roleId);
  };
  const save = async (): Promise<Result<OperationFailure, Id>> =>
    // If the app closed before an earlier response arrived, the role may already exist: don't create a duplicate.
    isNew
      ? (findSavedRole(latestRoles.value) ?? createCircleCustomRole(circleId, role))
      : updateCircleCustomRole(circleId, role);
  const result = checkAfterLostResponse(save(), async () =>
    findSavedRole(successOrNull(await getCircleCustomRoles(circleId))),
  );
  return mapSuccess(result, () => savedRoles.report());
}

export const deleteRole = (circleId: Id, roleId: Id) =>
  checkAfterLostResponse(ignoreAlreadyDeleted(deleteCircleCustomRole(circleId, roleId)), async () => {
    const remainingRoles = successOrNull(await getCircleCustomRoles(circleId));
    return remainingRoles && !remainingRoles.some((role) => role.roleId === roleId)
      ? success(undefined)
      : undefined;
  });

/** Assigns a role to a member, or removes it. */
export function setMemberRole(circleId: Id, userId: Id, roleId: Id, isAssigned: boolean) {
  const change: (assignment: RoleAssignment) => Promise<Result<OperationFailure, void>> = isAssigned
    ? addCustomRoleToUserInCircle
    : deleteCustomRoleFromUserInCircle;
  const result = checkAfterLostResponse(change({ circleId, roleId, userId }), async () => {
    const memberRoles = successOrNull(await getMemberRoles(circleId, userId))?.roles;
    return memberRoles && memberRoles.some((role) => role.roleId === roleId) === isAssigned
      ? success(undefined)
      : undefined;
  });
  return mapSuccess(result, () => {
    // The signed-in user's own rights have changed.
    if (userId === locate(UserStore).value.user.id) void loadCircle(circleId);
  });
}
