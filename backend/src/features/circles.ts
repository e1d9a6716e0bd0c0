/*
 * Resolves the circle fields of the GraphQL API and finds circles by name. Many fields depend on
 * the viewer as well as the circle: membership, ban, role and rights are worked out from viewerId
 * when they are asked for. A circle stores just the names of the switches that are off, and the
 * table of options supplies the rest of what the settings show.
 */
import { type Circle, type CustomRole, rightsIn, rolesOf } from '../data/circles.ts';
import type { Feature } from '../graphql/feature.ts';
import { Refusal } from '../refusal.ts';

/** Switches of a circle as its settings show them. */
const options = [
  ['Chatting', 'Chatting', '💬', 'members can write in the chat'],
  ['Comments', 'Comments', '🗨️', 'members can comment on posts'],
  ['ThoughtPosts', 'Thoughts', '💭', 'members can post texts'],
  ['VideoPosts', 'Videos', '🎬', 'members can post videos'],
  ['PhotoPosts', 'Photos', '📸', 'members can post photos'],
  ['LinkPosts', 'Links', '🔗', 'members can post links'],
  ['PollPosts', 'Polls', '📊', 'members can post polls'],
] as const;

export const circles: Feature = {
  queries: {
    getCircleByName({ getCircleByNameInput }: { getCircleByNameInput: { name: string } }, { data }) {
      // Both sides are lowered, so Street Food finds street food. The search stops at the first
      // match.
      const wanted = getCircleByNameInput.name.toLowerCase();
      const circle = data.circles.values().find(({ name }) => name.toLowerCase() === wanted);
      if (!circle) throw new Refusal('NotFound', 'no circle has this name');
      return circle;
    },
  },

  types: {
    Circle: {
      image: ({ image }: Circle, _, { address }) => address(image),
      imageFile: ({ imageFile }: Circle, _, { address }) => address(imageFile),
      coverImageFile: ({ coverImageFile }: Circle, _, { address }) => address(coverImageFile),
      membersCount: ({ members }: Circle) => members.size,
      isBanned: ({ banned }: Circle, _, { viewerId }) => banned.has(viewerId),
      iJoined: ({ members }: Circle, _, { viewerId }) => members.has(viewerId),
      // Somebody who isn't a member gets NONE rather than null.
      role: ({ members }: Circle, _, { viewerId }) => members.get(viewerId)?.role ?? 'NONE',
      permissions: (circle: Circle, _, { viewerId }) => rightsIn(circle, viewerId),
      // The name is encoded for the path: street food becomes street%20food.
      shareLink: ({ name }: Circle, _, { services }) => `${services.appUrl}/c/${encodeURIComponent(name)}`,
      reportsCount: () => 0,
      postsCount: () => 0,
      // A switch missing from switchedOff is on. If the set holds just Chatting, that option has
      // value false and the other six true.
      options: ({ switchedOff }: Circle) =>
        options.map(([name, displayName, emoji, description]) => ({
          name,
          displayName,
          emoji,
          description,
          value: !switchedOff.has(name),
        })),
      // The first role from rolesOf becomes the main one, so its order matters. includes compares
      // objects by identity, so a copied role would end up among the unassigned.
      roles(circle: Circle, _, { viewerId }) {
        const roles = rolesOf(circle, viewerId);
        return {
          roles,
          mainRoleId: roles[0]?.roleId ?? '',
          unassigned: circle.customRoles.filter((role) => !roles.includes(role)),
        };
      },
      chat: ({ chatId }: Circle, _, { data }) => data.chats.get(chatId),
    },
    CircleCustomRole: {
      meta(role: CustomRole) {
        // A role whose id equals its circle's id can't be configured, deleted or assigned.
        const isOwn = role.roleId !== role.circleId;
        return { configurable: isOwn, deletable: isOwn, assignable: isOwn };
      },
    },
  },
};
