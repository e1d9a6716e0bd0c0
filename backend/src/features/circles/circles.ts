/*
 * Looks up circles for queries, computes the viewer-dependent fields of a circle, and provides the
 * access checks that other circle features build on. Queries return stored circles, and the
 * resolvers under `types` then derive each field from that circle, the viewer and the shared data.
 * The guards return the stored circle itself, so a caller can change it after passing the check.
 */
import {
  canSeeContent,
  type Circle,
  type CircleRights,
  type CustomRole,
  isBanned,
  rightsIn,
  rolesOf,
} from '../../data/circles.ts';
import { type NotificationParty, partyType } from '../../data/notifications.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';
import { requireFound, Refusal } from '../../refusal.ts';
import { countReports } from '../reports/storedReports.ts';
import { describeOptions } from './options.ts';

export const notificationPartyForCircle = ({ id, name, image }: Circle): NotificationParty => ({
  id,
  type: partyType.circle,
  name,
  avatar: image,
});

/** Returns a circle. Refuses if the viewer may not see its posts and members. */
export function getReadableCircle({ data, viewerId }: Context, id: string): Circle {
  // An unknown id is refused here, before the access check, which needs a circle to look at.
  const circle = requireFound(data.circles.get(id), 'circle');
  if (!canSeeContent(circle, viewerId)) throw new Refusal('PermissionDenied', 'not a member of this circle');
  return circle;
}

/** Returns a circle. Refuses if the viewer doesn't have this right in it. */
export function getCircleWithRight(
  { data, viewerId }: Context,
  id: string,
  right: keyof CircleRights,
): Circle {
  const circle = requireFound(data.circles.get(id), 'circle');
  // Reads the right by its key from the viewer's combined rights, so a new key of `CircleRights`
  // needs no change here.
  if (!rightsIn(circle, viewerId)[right])
    throw new Refusal('PermissionDenied', `this requires the right ${right} in the circle`);
  return circle;
}

/** Returns a person's roles in a circle, and the roles that this person doesn't have. */
export function memberRolesOf(circle: Circle, personId: string) {
  const roles = rolesOf(circle, personId);
  // The order from `rolesOf` matters, because its first role becomes the main one. Without roles,
  // `mainRoleId` is an empty string. `unassigned` compares role objects by identity, not by id.
  return {
    roles,
    mainRoleId: roles[0]?.roleId ?? '',
    unassigned: circle.customRoles.filter((role) => !roles.includes(role)),
  };
}

export const circles: Resolvers = {
  queries: {
    getCircleById: ({ getCircleByIdInput }: { getCircleByIdInput: { circleId: string } }, { data }) =>
      requireFound(data.circles.get(getCircleByIdInput.circleId), 'circle'),

    getUserCircles({ getUserCircles }: { getUserCircles: { cursor: Cursor } }, { data, viewerId }) {
      // Spreading into a new array keeps the sort away from the stored map. The order must be
      // settled before paging, and the predicate keeps only circles that the viewer belongs to.
      return pageOf(
        [...data.circles.values()].sort((a, b) => a.name.localeCompare(b.name)),
        getUserCircles.cursor,
        ({ members }) => members.has(viewerId),
      );
    },

    getCircleByName({ getCircleByNameInput }: { getCircleByNameInput: { name: string } }, { data }) {
      const lowerCaseName = getCircleByNameInput.name.toLowerCase();
      // Ignoring case is unambiguous as long as names differ by more than case, which `checkName`
      // enforces when a circle is created or renamed.
      const circle = data.circles.values().find(({ name }) => name.toLowerCase() === lowerCaseName);
      return requireFound(circle, 'circle');
    },
  },

  types: {
    Circle: {
      image: ({ image }: Circle, _, { absoluteUrl }) => absoluteUrl(image),
      imageFile: ({ imageFile }: Circle, _, { absoluteUrl }) => absoluteUrl(imageFile),
      coverImageFile: ({ coverImageFile }: Circle, _, { absoluteUrl }) => absoluteUrl(coverImageFile),
      membersCount: ({ members }: Circle) => members.size,
      isBanned: (circle: Circle, _, { data, viewerId }) => isBanned(data, circle, viewerId),
      iJoined: ({ members }: Circle, _, { viewerId }) => members.has(viewerId),
      // Somebody who isn't a member has no entry in the map and gets 'NONE'.
      role: ({ members }: Circle, _, { viewerId }) => members.get(viewerId)?.role ?? 'NONE',
      permissions: (circle: Circle, _, { viewerId }) => rightsIn(circle, viewerId),
      // `encodeURIComponent` throws on an unpaired surrogate, which is why `checkName` refuses
      // such names.
      shareLink: ({ name }: Circle, _, { services }) => `${services.appUrl}/c/${encodeURIComponent(name)}`,
      reportsCount: (circle: Circle, _, { data, viewerId }) => countReports(data, circle, viewerId),
      postsCount: ({ id }: Circle, _, { data }) => data.posts.ofCircle(id).length,
      options: ({ disabledOptions }: Circle) => describeOptions(disabledOptions),
      // A viewer who may not see the content gets roles computed from a copy without custom roles,
      // so `unassigned` comes out empty. The spread leaves the stored circle unchanged.
      roles: (circle: Circle, _, { viewerId }) =>
        memberRolesOf(canSeeContent(circle, viewerId) ? circle : { ...circle, customRoles: [] }, viewerId),
      chat: ({ chatId }: Circle, _, { data }) => data.chats.get(chatId),
    },
    CircleCustomRole: {
      meta(role: CustomRole) {
        // A role whose id equals its circle's id isn't custom, and all three flags are false for
        // it. A role 'helper' in a circle with another id gets true for all three.
        const isCustom = role.roleId !== role.circleId;
        return { configurable: isCustom, deletable: isCustom, assignable: isCustom };
      },
    },
  },
};
