/*
 * Serves the people of a circle, either members or banned, in pages. getMembers checks access,
 * listMembers turns the circle's maps into sorted ListedMember records, and pageBy cuts a page
 * from them using the filter. The CircleMember resolvers then read their fields from those
 * records, so each record carries its circle and any ban.
 */
import { type BannedMember, type Circle, type CircleMember, hasBanExpired } from '../../data/circles.ts';
import { matchesName, type Person } from '../../data/people.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { type Cursor, pageBy } from '../../graphql/page.ts';
import { requireFound } from '../../refusal.ts';
import { getReadableCircle, getCircleWithRight, memberRolesOf } from './circles.ts';

interface MembersQuery {
  circleId: string;
  cursor: Cursor;
  isBanned?: boolean | null;
  roles?: string[] | null;
  searchQuery?: string | null;
}

interface ListedMember {
  circle: Circle;
  person: Person;
  role: CircleMember['role'];
  ban?: BannedMember;
}

/**
 * The position is the sort key, so directors come first.
 */
const ranks = ['DIRECTOR', 'MODERATOR', 'MEMBER'];

/** Returns all members or banned people, sorted, plus the cursor's person, who may have left since the last page. */
function listMembers({ data }: Context, circle: Circle, { isBanned, cursor }: MembersQuery): ListedMember[] {
  const roles = new Map<string, CircleMember['role']>(
    isBanned
      ? [...circle.banned].flatMap(([id, ban]) => (hasBanExpired(data, ban) ? [] : [[id, ban.formerRole]]))
      : [...circle.members].map(([id, { role }]) => [id, role]),
  );
  // Ranks the missing person as a member, which gives the cursor a place to continue from. An
  // empty or unknown cursor id adds nobody.
  if (data.people.has(cursor.id) && !roles.has(cursor.id)) roles.set(cursor.id, 'MEMBER');
  // Ids without a person are dropped. Equal ranks subtract to 0, which lets the username decide.
  return [...roles]
    .flatMap(([id, role]) => {
      const person = data.people.get(id);
      return person ? [{ circle, person, role, ban: circle.banned.get(id) }] : [];
    })
    .sort(
      (a, b) =>
        ranks.indexOf(a.role) - ranks.indexOf(b.role) || a.person.username.localeCompare(b.person.username),
    );
}

export const members: Resolvers = {
  queries: {
    getMembers({ getMembersInput: query }: { getMembersInput: MembersQuery }, context) {
      const circle = getReadableCircle(context, query.circleId);
      // Called only for its refusal; the circle is already at hand.
      if (query.isBanned) getCircleWithRight(context, query.circleId, 'canManageUsers');
      // Handed to pageBy instead of being applied first, so the cursor's person stays in the list
      // even if the filter rejects them.
      const matches = ({ person, role }: ListedMember) =>
        (!query.roles?.length || query.roles.includes(role)) && matchesName(person, query.searchQuery);
      return pageBy(listMembers(context, circle, query), query.cursor, ({ person }) => person.id, matches);
    },

    getCircleMemberCustomRoles({ circleId, userId }: { circleId: string; userId: string }, context) {
      const circle = getReadableCircle(context, circleId);
      return memberRolesOf(circle, requireFound(context.data.people.get(userId), 'user').id);
    },
  },

  types: {
    CircleMember: {
      user: ({ person }: ListedMember) => person,
      roles: ({ circle, person }: ListedMember) => memberRolesOf(circle, person.id),
      isBanned: ({ ban }: ListedMember) => ban !== undefined,
      bannedAt: ({ ban }: ListedMember) => ban?.bannedAt ?? null,
      // 0 stands both for no ban and for a ban without a duration.
      bannedTime: ({ ban }: ListedMember) => ban?.hours ?? 0,
    },
  },
};
