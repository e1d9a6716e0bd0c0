import {
  canLookInto,
  type Circle,
  type CircleRights,
  type CustomRole,
  isBanned,
  rightsIn,
  rolesOf,
} from '../../data/circles.ts';
import { type NotificationParty, partyType } from '../../data/notifications.ts';
import type { Answers } from '../../graphql/answers.ts';
import type { Context } from '../../graphql/Context.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { found, Refusal } from '../../refusal.ts';
import { countReports } from '../reports/storedReports.ts';
import { describeOptions } from './options.ts';

export const partyOfCircle = ({ id, name, image }: Circle): NotificationParty => ({
  id,
  type: partyType.circle,
  name,
  avatar: image,
});

/** Returns a circle. Refuses if the viewer may not see its posts and members. */
export function circleToLookInto({ data, viewerId }: Context, id: string): Circle {
  const circle = found(data.circles.get(id), 'circle');
  if (!canLookInto(circle, viewerId)) throw new Refusal('PermissionDenied', 'not a member of this circle');
  return circle;
}

/** Returns a circle. Refuses if the viewer doesn't have this right in it. */
export function circleToManage({ data, viewerId }: Context, id: string, right: keyof CircleRights): Circle {
  const circle = found(data.circles.get(id), 'circle');
  if (!rightsIn(circle, viewerId)[right])
    throw new Refusal('PermissionDenied', `this requires the right ${right} in the circle`);
  return circle;
}

/** Returns a person's roles in a circle, and the roles that this person doesn't have. */
export function memberRolesOf(circle: Circle, personId: string) {
  const roles = rolesOf(circle, personId);
  return {
    roles,
    mainRoleId: roles[0]?.roleId ?? '',
    unassigned: circle.customRoles.filter((role) => !roles.includes(role)),
  };
}

export const circles: Answers = {
  queries: {
    getCircleById: ({ getCircleByIdInput }: { getCircleByIdInput: { circleId: string } }, { data }) =>
      found(data.circles.get(getCircleByIdInput.circleId), 'circle'),

    getUserCircles({ getUserCircles }: { getUserCircles: { cursor: Cursor } }, { data, viewerId }) {
      return pageOf(
        [...data.circles.values()].sort((a, b) => a.name.localeCompare(b.name)),
        getUserCircles.cursor,
        ({ members }) => members.has(viewerId),
      );
    },

    getCircleByName({ getCircleByNameInput }: { getCircleByNameInput: { name: string } }, { data }) {
      const wanted = getCircleByNameInput.name.toLowerCase();
      const named = data.circles.values().find(({ name }) => name.toLowerCase() === wanted);
      return found(named, 'circle');
    },
  },

  types: {
    Circle: {
      image: ({ image }: Circle, _, { address }) => address(image),
      imageFile: ({ imageFile }: Circle, _, { address }) => address(imageFile),
      coverImageFile: ({ coverImageFile }: Circle, _, { address }) => address(coverImageFile),
      membersCount: ({ members }: Circle) => members.size,
      isBanned: (circle: Circle, _, { data, viewerId }) => isBanned(data, circle, viewerId),
      iJoined: ({ members }: Circle, _, { viewerId }) => members.has(viewerId),
      role: ({ members }: Circle, _, { viewerId }) => members.get(viewerId)?.role ?? 'NONE',
      permissions: (circle: Circle, _, { viewerId }) => rightsIn(circle, viewerId),
      shareLink: ({ name }: Circle, _, { services }) => `${services.appUrl}/c/${encodeURIComponent(name)}`,
      reportsCount: (circle: Circle, _, { data, viewerId }) => countReports(data, circle, viewerId),
      postsCount: ({ id }: Circle, _, { data }) => data.posts.ofCircle(id).length,
      options: ({ switchedOff }: Circle) => describeOptions(switchedOff),
      roles: (circle: Circle, _, { viewerId }) =>
        memberRolesOf(canLookInto(circle, viewerId) ? circle : { ...circle, customRoles: [] }, viewerId),
      chat: ({ chatId }: Circle, _, { data }) => data.chats.get(chatId),
    },
    CircleCustomRole: {
      meta(role: CustomRole) {
        const isOwn = role.roleId !== role.circleId;
        return { configurable: isOwn, deletable: isOwn, assignable: isOwn };
      },
    },
  },
};
