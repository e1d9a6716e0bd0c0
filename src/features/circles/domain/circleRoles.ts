import { hasDefinedValue, omitUnchanged } from '../../../core/equality';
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

/** A role that was created for one circle. */
export interface CircleCustomRole {
  readonly roleId: Id;
  /** In lower case, as it is shown. */
  readonly name: string;
  /** In the original case. Updates send the name in this form. */
  readonly originalName: string;
  readonly emoji: string;
  /** The name of a color in `roleColors`. */
  readonly color: string;
  readonly permissions: CirclePermissions;
  readonly meta: {
    readonly configurable: boolean;
    readonly deletable: boolean;
    readonly assignable: boolean;
  };
}

/** Changes to a role, or the values of a new one. Omitted fields stay unchanged. */
export type RoleChanges = Partial<Pick<CircleCustomRole, 'name' | 'emoji' | 'color'>> & {
  readonly permissions?: Partial<CirclePermissions>;
};

export const withChanges = (role: CircleCustomRole, changes: RoleChanges): CircleCustomRole => ({
  ...role,
  ...changes,
  originalName: changes.name === undefined || changes.name === role.name ? role.originalName : changes.name,
  permissions: { ...role.permissions, ...changes.permissions },
});

/** Returns only the changes that differ from the role's current values. */
export function withoutUnchangedValues(role: CircleCustomRole, changes: RoleChanges): RoleChanges {
  const { permissions = {}, ...otherChanges } = changes;
  const changedPermissions = omitUnchanged(role.permissions, permissions);
  return {
    ...omitUnchanged(role, otherChanges),
    ...(hasDefinedValue(changedPermissions) && { permissions: changedPermissions }),
  };
}

/** The default values of a new role. */
export const newRole: CircleCustomRole = {
  roleId: '',
  name: '',
  originalName: '',
  // A person raising a hand.
  emoji: '\u{1F64B}\u200D\uFE0F\uFE0F',
  color: '',
  permissions: Object.fromEntries(
    permissionNames.map((right) => [right, !right.startsWith('canManage')]),
  ) as CirclePermissions,
  meta: { configurable: false, deletable: false, assignable: false },
};

/** The custom roles that a member has (`roles`), and the circle's other ones (`unassigned`). */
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
    originalName: readText(json, 'name'),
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
