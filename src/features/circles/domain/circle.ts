import {
  readBool,
  readInt,
  readEnum,
  readObject,
  readObjects,
  readText,
  type JsonObject,
} from '../../../core/json';
import type { Id } from '../../../core/paging';
import {
  permissionNames,
  parseCircleMemberRoles,
  parseCirclePermissions,
  rolesFields,
  type CircleMemberRoles,
  type CirclePermissions,
} from './circleRoles';

const governanceKinds = ['DIRECTOR', 'DEMOCRATIC'] as const;
const memberRoles = ['NONE', 'MEMBER', 'MODERATOR', 'DIRECTOR'] as const;
const visibilities = ['OPENED', 'CLOSED', 'PRIVATE'] as const;
/** The options that this version of the app knows. ThoughtPosts are text posts. */
const optionNames = [
  'Chatting',
  'Comments',
  'ThoughtPosts',
  'VideoPosts',
  'PhotoPosts',
  'LinkPosts',
  'PollPosts',
  'Visibility',
  'None',
] as const;

interface CircleConfigOption {
  readonly name: (typeof optionNames)[number];
  readonly displayName: string;
  readonly emoji: string;
  readonly description: string;
  readonly value: boolean;
}

/** A community, including the signed-in user's membership and rights in it. */
export interface Circle {
  readonly id: Id;
  /** In lower case, as it is shown. */
  readonly name: string;
  /** In the original case. Updates send the name in this form. */
  readonly originalName: string;
  readonly description: string;
  /** An emoji or the address of a picture; an uploaded picture is in `imageFile`. */
  readonly image: string;
  readonly imageFile: string;
  readonly coverImageFile: string;
  readonly shareLink: string;
  readonly rulesText: string;
  readonly languageCode: string;
  readonly kind: (typeof governanceKinds)[number];
  readonly visibility: (typeof visibilities)[number];
  readonly isVerified: boolean;
  readonly membersCount: number;
  readonly postsCount: number;
  readonly viewsCount: number;
  readonly reportsCount: number;
  readonly options: readonly CircleConfigOption[];
  readonly iJoined: boolean;
  readonly isBanned: boolean;
  readonly role: (typeof memberRoles)[number];
  readonly permissions: CirclePermissions;
  readonly roles: CircleMemberRoles;
  readonly chatId: Id;
}

export const optionFields = 'name value displayName emoji description';

/**
 * Every request that returns circles needs all of these fields, also for the circle of a post: pages share one copy of
 * each circle, and a response with fewer fields would remove data that they show.
 */
export const circleFields = `id name description image imageFile coverImageFile membersCount languageCode rulesText kind
  isBanned isVerified iJoined role shareLink visibility reportsCount viewsCount postsCount
  options { ${optionFields} } permissions { ${permissionNames.join(' ')} }
  roles { ${rolesFields} } chat { id }`;

export function parseCircle(json: JsonObject): Circle {
  const id = readText(json, 'id');
  if (!id) throw new Error('a circle without an id');
  return {
    id,
    name: readText(json, 'name').toLowerCase(),
    originalName: readText(json, 'name'),
    description: readText(json, 'description'),
    image: readText(json, 'image'),
    imageFile: readText(json, 'imageFile'),
    coverImageFile: readText(json, 'coverImageFile'),
    shareLink: readText(json, 'shareLink'),
    rulesText: readText(json, 'rulesText'),
    languageCode: readText(json, 'languageCode'),
    kind: readEnum(json, 'kind', governanceKinds, 'DIRECTOR'),
    visibility: readEnum(json, 'visibility', visibilities, 'OPENED'),
    isVerified: readBool(json, 'isVerified'),
    membersCount: readInt(json, 'membersCount'),
    postsCount: readInt(json, 'postsCount'),
    viewsCount: readInt(json, 'viewsCount'),
    reportsCount: readInt(json, 'reportsCount'),
    options: readObjects(json, 'options').map(parseCircleConfigOption),
    iJoined: readBool(json, 'iJoined'),
    isBanned: readBool(json, 'isBanned'),
    role: readEnum(json, 'role', memberRoles, 'NONE'),
    // If the response has no permissions, allow everything here: the back end checks each action anyway.
    permissions: parseCirclePermissions(readObject(json, 'permissions'), !json.permissions),
    roles: parseCircleMemberRoles(readObject(json, 'roles')),
    chatId: readText(readObject(json, 'chat'), 'id'),
  };
}

export const parseCircleConfigOption = (json: JsonObject): CircleConfigOption => ({
  // Keep the name of an option that this app version doesn't know: each update sends all options back.
  name: readEnum(json, 'name', optionNames, readText(json, 'name') as CircleConfigOption['name']),
  displayName: readText(json, 'displayName'),
  emoji: readText(json, 'emoji'),
  description: readText(json, 'description'),
  value: readBool(json, 'value'),
});
