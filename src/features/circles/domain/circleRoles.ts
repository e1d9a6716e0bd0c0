import { isAnything, unlike } from '../../../core/equality';
import { readBool, readObject, readObjects, readText, type JsonObject } from '../../../core/json';
import type { Id } from '../../../core/paging';

export const permissionNames = [
  'canPost',
  'canSendMsg',
  'canEmbedLinks',
  'canAttachFiles',
  'canManageCircle',
  'canManageUsers',
  'canManageReports',
  'canManagePosts',
  'canManageMessages',
  'canManageRoles',
  'canManageComments',
] as const;
export type CirclePermissions = Readonly<Record<(typeof permissionNames)[number], boolean>>;

/** A role that a circle has made for itself. */
export interface CircleCustomRole {
  readonly roleId: Id;
  /** In lower case, as it is shown. */
  readonly name: string;
  /** As its makers wrote it: so it goes back with each change. */
  readonly givenName: string;
  readonly emoji: string;
  /** Name of a palette colour. */
  readonly color: string;
  readonly permissions: CirclePermissions;
  readonly meta: {
    readonly configurable: boolean;
    readonly deletable: boolean;
    readonly assignable: boolean;
  };
}

/** What somebody has told anew about a role. What is left out stays as it is. */
export type RoleChanges = Partial<Pick<CircleCustomRole, 'name' | 'emoji' | 'color'>> & {
  readonly permissions?: Partial<CirclePermissions>;
};

export const withChanges = (role: CircleCustomRole, changes: RoleChanges): CircleCustomRole => ({
  ...role,
  ...changes,
  givenName: changes.name === undefined || changes.name === role.name ? role.givenName : changes.name,
  permissions: { ...role.permissions, ...changes.permissions },
});

/** Leaves out what the role is already. */
export function realRoleChanges(role: CircleCustomRole, changes: RoleChanges): RoleChanges {
  const { permissions = {}, ...looks } = changes;
  const rights = unlike(role.permissions, permissions);
  return { ...unlike(role, looks), ...(isAnything(rights) && { permissions: rights }) };
}

/** What a new role begins with. */
export const newRole: CircleCustomRole = {
  roleId: '',
  name: '',
  givenName: '',
  // Somebody who raises a hand.
  emoji: '\u{1F64B}\u200D\uFE0F\uFE0F',
  color: '',
  permissions: Object.fromEntries(
    permissionNames.map((right) => [right, !right.startsWith('canManage')]),
  ) as CirclePermissions,
  meta: { configurable: false, deletable: false, assignable: false },
};

/** The custom roles of one member, and those that this member doesn't hold. */
export interface CircleMemberRoles {
  readonly roles: readonly CircleCustomRole[];
  readonly mainRoleId: Id;
  readonly unassigned: readonly CircleCustomRole[];
}

export const roleFields = `roleId name emoji color ${permissionNames.join(' ')} meta { configurable deletable assignable }`;

export const rolesFields = `roles { ${roleFields} } mainRoleId unassigned { ${roleFields} }`;

export const parseCirclePermissions = (json: JsonObject, fallback = false) =>
  Object.fromEntries(
    permissionNames.map((right) => [right, readBool(json, right, fallback)]),
  ) as CirclePermissions;

export const parseCircleMemberRoles = (json: JsonObject): CircleMemberRoles => ({
  roles: readObjects(json, 'roles').map(parseCircleCustomRole),
  mainRoleId: readText(json, 'mainRoleId'),
  unassigned: readObjects(json, 'unassigned').map(parseCircleCustomRole),
});

export function parseCircleCustomRole(json: JsonObject): CircleCustomRole {
  const meta = readObject(json, 'meta');
  return {
    roleId: readText(json, 'roleId'),
    name: readText(json, 'name').toLowerCase(),
    givenName: readText(json, 'name'),
    emoji: readText(json, 'emoji'),
    color: readText(json, 'color'),
    permissions: parseCirclePermissions(json),
    meta: {
      configurable: readBool(meta, 'configurable'),
      deletable: readBool(meta, 'deletable'),
      assignable: readBool(meta, 'assignable'),
    },
  };
}
