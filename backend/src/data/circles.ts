import { randomUUID } from 'node:crypto';
import { addChat, joinChat } from './chats.ts';
import type { Data } from './data.ts';
import { leaveSlicesOfCircle } from './slices.ts';

export interface Circle {
  id: string;
  name: string;
  description: string;
  /** An emoji or the address of a picture. */
  image: string;
  imageFile: string;
  coverImageFile: string;
  languageCode: string;
  rulesText: string;
  kind: 'DIRECTOR' | 'DEMOCRATIC';
  visibility: 'OPENED' | 'CLOSED' | 'PRIVATE';
  isVerified: boolean;
  viewsCount: number;
  group: string;
  createdAt: string;
  chatId: string;
  disabledOptions: Set<string>;
  /** Rights that members have in other circles, but in this one only through a custom role. */
  withheldRights: Set<keyof CircleRights>;
  members: Map<string, CircleMember>;
  banned: Map<string, BannedMember>;
  customRoles: CustomRole[];
  /** Number of seeds per person. Each seed is a vote. */
  seeds: Map<string, number>;
  /** Number of seeds per person that can't be given away. */
  lockedSeeds: Map<string, number>;
  /** The candidate for whom each person votes. */
  votes: Map<string, string>;
  blacklistedWords: Set<string>;
}

export interface CircleMember {
  role: 'DIRECTOR' | 'MODERATOR' | 'MEMBER';
  joinedAt: string;
  /** Custom roles, the main one first. */
  roleIds: string[];
}

export interface BannedMember {
  formerRole: CircleMember['role'];
  bannedAt: string;
  /** Duration of the ban; permanent if undefined. */
  hours?: number;
}

export interface CustomRole extends CircleRights {
  circleId: string;
  roleId: string;
  name: string;
  emoji: string;
  color: string;
}

/** Adds a circle without members, and its chat. */
export function addCircle(data: Data, fields: Pick<Circle, 'name'> & Partial<Circle>): Circle {
  const { id = randomUUID(), chatId = randomUUID() } = fields;
  const circle: Circle = {
    description: '',
    image: '',
    imageFile: '',
    coverImageFile: '',
    languageCode: 'en',
    rulesText: '',
    kind: 'DIRECTOR',
    visibility: 'OPENED',
    isVerified: false,
    viewsCount: 0,
    group: '',
    createdAt: data.now(),
    disabledOptions: new Set(),
    withheldRights: new Set(),
    members: new Map(),
    banned: new Map(),
    customRoles: [],
    seeds: new Map(),
    lockedSeeds: new Map(),
    votes: new Map(),
    blacklistedWords: new Set(),
    ...fields,
    id,
    chatId,
  };
  addChat(data, { id: chatId, type: 'CIRCLE', circleId: id, people: [] });
  data.circles.set(id, circle);
  return circle;
}

const allRights = [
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
export type CircleRights = Record<(typeof allRights)[number], boolean>;

const createRights = (isGranted: (name: keyof CircleRights) => boolean) =>
  Object.fromEntries(allRights.map((name) => [name, isGranted(name)])) as CircleRights;

/** The role that every member has. Its id is the circle's id. */
export const defaultRole = (circle: Circle): CustomRole => ({
  circleId: circle.id,
  roleId: circle.id,
  name: 'default',
  emoji: '',
  color: '',
  ...createRights((name) => !name.startsWith('canManage') && !circle.withheldRights.has(name)),
});

export function rolesOf(circle: Circle, personId: string): CustomRole[] {
  const member = circle.members.get(personId);
  if (!member) return [];
  const customRoles = member.roleIds.flatMap(
    (id) => circle.customRoles.find((role) => role.roleId === id) ?? [],
  );
  return [...customRoles, defaultRole(circle)];
}

export function rightsIn(circle: Circle, personId: string): CircleRights {
  const member = circle.members.get(personId);
  if (member?.role === 'DIRECTOR') return createRights(() => true);
  const roles = rolesOf(circle, personId);
  return createRights((name) => {
    if (name === 'canSendMsg' && circle.disabledOptions.has('Chatting')) return false;
    if (!name.startsWith('canManage')) return roles[0]?.[name] ?? false;
    const isModeratorRight =
      member?.role === 'MODERATOR' && name !== 'canManageCircle' && name !== 'canManageRoles';
    return isModeratorRight || roles.some((role) => role[name]);
  });
}

/** Returns true if this person may see the circle's posts and members. */
export const canSeeContent = ({ visibility, members }: Circle, personId: string) =>
  visibility !== 'PRIVATE' || members.has(personId);

export function isBanned(data: Data, { banned }: Circle, personId: string): boolean {
  const ban = banned.get(personId);
  return ban !== undefined && !hasBanExpired(data, ban);
}

export const hasBanExpired = (data: Data, { bannedAt, hours = 0 }: BannedMember) =>
  hours > 0 && Date.parse(bannedAt) + hours * 3_600_000 <= Date.parse(data.now());

/** Matches whole words, ignoring case. */
export function containsBlacklistedWord({ blacklistedWords }: Circle, text: string): boolean {
  const words = new Set(text.toLowerCase().split(/[^\p{L}\p{N}]+/u));
  return blacklistedWords.values().some((word) => words.has(word.toLowerCase()));
}

/** Adds a person to a circle and its chat. */
export function addToCircle(
  data: Data,
  circle: Circle,
  personId: string,
  member: Omit<CircleMember, 'roleIds'>,
) {
  circle.members.set(personId, { ...member, roleIds: [] });
  const chat = data.chats.get(circle.chatId);
  if (chat) joinChat(chat, personId, member.joinedAt);
}

/** Removes a person from a circle and bans them permanently. */
export function banFromCircle(data: Data, circle: Circle, personId: string) {
  const formerRole = circle.members.get(personId)?.role ?? 'MEMBER';
  leaveCircle(data, circle, personId);
  circle.banned.set(personId, { formerRole, bannedAt: data.now() });
}

/**
 * Removes a person from a circle, its chat and its slices. If the director leaves, the longest-standing moderator takes
 * over, or the longest-standing member if there are no moderators.
 */
export function leaveCircle(data: Data, circle: Circle, personId: string) {
  const leaver = circle.members.get(personId);
  if (!leaver) return;
  circle.members.delete(personId);
  data.chats.get(circle.chatId)?.participants.delete(personId);
  leaveSlicesOfCircle(data, circle, personId);
  const remaining = [...circle.members.values()];
  if (leaver.role !== 'DIRECTOR' || remaining.some(({ role }) => role === 'DIRECTOR')) return;
  const moderators = remaining.filter(({ role }) => role === 'MODERATOR');
  const [successor] = (moderators.length > 0 ? moderators : remaining).sort((a, b) =>
    a.joinedAt.localeCompare(b.joinedAt),
  );
  if (successor) successor.role = 'DIRECTOR';
}
