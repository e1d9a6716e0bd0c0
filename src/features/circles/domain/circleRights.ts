import type { Circle } from './circle';

/** What the signed-in user may do in a circle. Posts on profiles, direct chats and groups have none, and no such rules. */
type MaybeCircle = Circle | undefined;

const optionOfKind = {
  TEXT: 'ThoughtPosts',
  IMAGE: 'PhotoPosts',
  VIDEO: 'VideoPosts',
  LINK: 'LinkPosts',
  POLL: 'PollPosts',
} as const;
const postKinds = Object.keys(optionOfKind) as (keyof typeof optionOfKind)[];

/** Not even a member's own, once they have left. */
export const maySeePosts = (circle: MaybeCircle) =>
  circle !== undefined && (circle.visibility !== 'PRIVATE' || circle.iJoined);

export const mayComment = (circle: MaybeCircle) => isOpen(circle, 'Comments');

export const mayPost = (circle: MaybeCircle, kind: keyof typeof optionOfKind) =>
  isOpen(circle, optionOfKind[kind]) && circle?.permissions.canPost !== false;

/** Whether there is anything at all that they may post. */
export const mayPostSomething = (circle: MaybeCircle) => postKinds.some((kind) => mayPost(circle, kind));

/** The own role decides first, then the circle's rights. */
export function mayChat(circle: MaybeCircle): boolean {
  if (!circle) return true;
  const { role, roles, permissions } = circle;
  const roleAllows = role === 'DIRECTOR' || (roles.roles[0]?.permissions.canSendMsg ?? true);
  return roleAllows && permissions.canSendMsg;
}

/** Whoever came to its chat by a link alone only reads there. */
export const mayReactToMessages = (circle: MaybeCircle) => circle?.iJoined !== false;

export const mayAttachFiles = (circle: MaybeCircle) => circle?.permissions.canAttachFiles !== false;

export const mayPinComments = (circle: MaybeCircle) =>
  circle?.role === 'DIRECTOR' || circle?.role === 'MODERATOR';

/** Those of others. */
export const mayDeletePosts = (circle: MaybeCircle) => circle?.permissions.canManagePosts === true;
export const mayDeleteComments = (circle: MaybeCircle) => circle?.permissions.canManageComments === true;
export const mayDeleteMessages = (circle: MaybeCircle) => circle?.permissions.canManageMessages === true;

/** Invite and ban people, and say which roles they hold. */
export const mayManageMembers = (circle: MaybeCircle) => circle?.permissions.canManageUsers === true;

/** Each option of a circle belongs to a right. */
export function maySwitchOption(circle: MaybeCircle, option: Circle['options'][number]['name']) {
  if (option === 'Comments') return mayDeleteComments(circle);
  if (option === 'Chatting') return mayDeleteMessages(circle);
  return mayDeletePosts(circle) && Object.values<string>(optionOfKind).includes(option);
}

/** With any right to manage something, since there is a page for each. */
export const maySeeSettings = (circle: MaybeCircle) =>
  circle !== undefined &&
  Object.entries(circle.permissions).some(([right, isGiven]) => isGiven && right.startsWith('canManage'));

/** What is switched off for all is still there for directors. */
const isOpen = (circle: MaybeCircle, option: Circle['options'][number]['name']) =>
  circle?.role === 'DIRECTOR' || circle?.options.find(({ name }) => name === option)?.value !== false;
