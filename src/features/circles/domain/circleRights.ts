// What the signed-in user may do in a circle.
import type { Circle } from './circle';

/** Undefined for posts on profiles, direct chats and groups. */
type MaybeCircle = Circle | undefined;

const optionOfKind = {
  TEXT: 'ThoughtPosts',
  IMAGE: 'PhotoPosts',
  VIDEO: 'VideoPosts',
  LINK: 'LinkPosts',
  POLL: 'PollPosts',
} as const;
const postKinds = Object.keys(optionOfKind) as (keyof typeof optionOfKind)[];

/** Only members see the posts of a private circle. Former members don't even see their own. */
export const maySeePosts = (circle: MaybeCircle) =>
  circle !== undefined && (circle.visibility !== 'PRIVATE' || circle.iJoined);

export const mayComment = (circle: MaybeCircle) => isOptionOn(circle, 'Comments');

export const mayPost = (circle: MaybeCircle, kind: keyof typeof optionOfKind) =>
  isOptionOn(circle, optionOfKind[kind]) && circle?.permissions.canPost !== false;

/** Whether the user may create at least one type of post. */
export const mayPostSomething = (circle: MaybeCircle) => postKinds.some((kind) => mayPost(circle, kind));

/** Requires both the right in the circle and, except for directors, permission from the user's custom role. */
export function mayChat(circle: MaybeCircle): boolean {
  if (!circle) return true;
  const { role, roles, permissions } = circle;
  const isAllowedByRole = role === 'DIRECTOR' || (roles.roles[0]?.permissions.canSendMsg ?? true);
  return isAllowedByRole && permissions.canSendMsg;
}

/** Users who opened the circle's chat through a link without joining can only read. */
export const mayReactToMessages = (circle: MaybeCircle) => circle?.iJoined !== false;

export const mayAttachFiles = (circle: MaybeCircle) => circle?.permissions.canAttachFiles !== false;

export const mayPinComments = (circle: MaybeCircle) =>
  circle?.role === 'DIRECTOR' || circle?.role === 'MODERATOR';

/** Authors can always delete their own posts, comments and messages. */
export const mayDeleteOthersPosts = (circle: MaybeCircle) => circle?.permissions.canManagePosts === true;
export const mayDeleteOthersComments = (circle: MaybeCircle) =>
  circle?.permissions.canManageComments === true;
export const mayDeleteOthersMessages = (circle: MaybeCircle) =>
  circle?.permissions.canManageMessages === true;

/** Whether the user may invite and ban users, and assign roles. */
export const mayManageMembers = (circle: MaybeCircle) => circle?.permissions.canManageUsers === true;

/** Each option requires the right to manage that kind of content. */
export function maySwitchOption(circle: MaybeCircle, option: Circle['options'][number]['name']) {
  if (option === 'Comments') return mayDeleteOthersComments(circle);
  if (option === 'Chatting') return mayDeleteOthersMessages(circle);
  return mayDeleteOthersPosts(circle) && Object.values<string>(optionOfKind).includes(option);
}

/** Any right to manage something is enough, because the settings have a page for each. */
export const maySeeSettings = (circle: MaybeCircle) =>
  circle !== undefined &&
  Object.entries(circle.permissions).some(([right, isGiven]) => isGiven && right.startsWith('canManage'));

/** Directors can also use options that are switched off. */
const isOptionOn = (circle: MaybeCircle, option: Circle['options'][number]['name']) =>
  circle?.role === 'DIRECTOR' || circle?.options.find(({ name }) => name === option)?.value !== false;
