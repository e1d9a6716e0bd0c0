/*
 * Lets people who may manage roles create, change and delete a circle's custom roles, and people
 * who may manage users give them to members or take them back. The circle stores the roles
 * themselves, while members hold just role ids, so deleting a role has to touch both. Rights in a
 * submitted or assigned role are compared with the viewer's own before anything changes.
 */
import { randomUUID } from 'node:crypto';
import { type Circle, type CircleRights, type CustomRole, rightsIn } from '../../data/circles.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { requireFound, Refusal } from '../../refusal.ts';
import { getReadableCircle, getCircleWithRight } from './circles.ts';

type RoleInput = Omit<CustomRole, 'roleId'>;

interface RoleAssignment {
  circleId: string;
  roleId: string;
  userId: string;
}

export const roles: Resolvers = {
  queries: {
    getCircleCustomRoles: ({ circleId }: { circleId: string }, context) => ({
      edges: getReadableCircle(context, circleId).customRoles,
    }),
  },

  mutations: {
    createCircleCustomRole(
      { createCircleCustomRoleInput: input }: { createCircleCustomRoleInput: RoleInput },
      context,
    ) {
      const circle = getCircleWithRight(context, input.circleId, 'canManageRoles');
      checkRole(circle, context.viewerId, input);
      // The new id comes after the spread, so an id in the input could not replace it.
      const role = { ...input, roleId: randomUUID() };
      circle.customRoles.push(role);
      return role;
    },

    updateCircleCustomRole(
      { updateCircleCustomRoleInput: input }: { updateCircleCustomRoleInput: CustomRole },
      context,
    ) {
      const circle = getCircleWithRight(context, input.circleId, 'canManageRoles');
      const role = findCustomRole(circle, input.roleId);
      checkRole(circle, context.viewerId, input);
      // Changes the stored role in place. Its members refer to it by id, so they need no update.
      return Object.assign(role, input);
    },

    deleteCircleCustomRole(
      {
        deleteCircleCustomRoleInput: { circleId, roleId },
      }: { deleteCircleCustomRoleInput: { circleId: string; roleId: string } },
      context,
    ) {
      const circle = getCircleWithRight(context, circleId, 'canManageRoles');
      // findCustomRole refuses an unknown id before splice runs. Otherwise indexOf would give -1,
      // and splice would remove the last role instead.
      circle.customRoles.splice(circle.customRoles.indexOf(findCustomRole(circle, roleId)), 1);
      // Without this, members would keep the id of a role that no longer exists.
      for (const member of circle.members.values())
        member.roleIds = member.roleIds.filter((id) => id !== roleId);
      return done;
    },

    addCustomRoleToUserInCircle(
      { addCustomRoleToUserInCircleInput: input }: { addCustomRoleToUserInCircleInput: RoleAssignment },
      context,
    ) {
      const member = getMemberForRoleChange(context, input);
      // Adding a role twice succeeds without storing its id twice, and the order of the existing
      // ids stays as it was.
      if (!member.roleIds.includes(input.roleId)) member.roleIds.push(input.roleId);
      return done;
    },

    deleteCustomRoleFromUserInCircle(
      {
        deleteCustomRoleFromUserInCircleInput: input,
      }: { deleteCustomRoleFromUserInCircleInput: RoleAssignment },
      context,
    ) {
      const member = getMemberForRoleChange(context, input);
      member.roleIds = member.roleIds.filter((id) => id !== input.roleId);
      return done;
    },
  },
};

/** Finds a custom role. Refuses the role "default", because it is computed and not stored (`defaultRole`). */
const findCustomRole = ({ customRoles }: Circle, roleId: string) =>
  requireFound(
    customRoles.find((role) => role.roleId === roleId),
    'role',
  );

function checkRole(circle: Circle, viewerId: string, role: RoleInput) {
  if (role.name === '') throw new Refusal('InvalidArgument', 'a role needs a name');
  checkOwnRights(circle, viewerId, role);
}

/** Refuses a role with rights that the viewer doesn't have, ignoring whether chatting is switched off at the moment. */
function checkOwnRights(circle: Circle, viewerId: string, role: CircleRights) {
  const ownRights = rightsIn({ ...circle, disabledOptions: new Set() }, viewerId);
  // The keys come from the viewer's rights, so a role's name, color and other fields aren't
  // compared. For example, a viewer without canManageUsers can't create a role that has it set to
  // true.
  const rights = Object.keys(ownRights) as (keyof CircleRights)[];
  if (rights.some((right) => role[right] && !ownRights[right]))
    throw new Refusal('PermissionDenied', 'the role has rights that the viewer doesn’t have');
}

function getMemberForRoleChange(context: Context, { circleId, roleId, userId }: RoleAssignment) {
  const circle = getCircleWithRight(context, circleId, 'canManageUsers');
  // This check covers taking a role away as well as giving it, because both mutations come through
  // here. The member returned below is the stored object, which the callers change directly.
  checkOwnRights(circle, context.viewerId, findCustomRole(circle, roleId));
  return requireFound(circle.members.get(userId), 'member');
}
