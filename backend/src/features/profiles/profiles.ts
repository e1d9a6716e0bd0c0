import { personByName, type Person } from '../../data/people.ts';
import type { Answers } from '../../graphql/answers.ts';
import type { Context } from '../../graphql/Context.ts';
import { found } from '../../refusal.ts';

/** Fields that private and public profiles have in common. */
const shared = {
  profileImage: (person: Person, _: unknown, { address }: Context) => address(person.profileImage),
  coverImage: (person: Person, _: unknown, { address }: Context) => address(person.coverImage),
  shareLink: (person: Person, _: unknown, { services }: Context) =>
    `${services.appUrl}/u/${encodeURIComponent(person.username)}`,
  followers: (person: Person, _: unknown, { data }: Context) => data.follows.countTowards(person.id),
};

export const profiles: Answers = {
  queries: {
    myProfile: (_, { viewer }) => viewer,
    profileGetUserIDByName: ({ userName }: { userName: string }, { data }) => ({
      userId: personByName(data, userName)?.id ?? '',
    }),
    contentStatsForProfile({ userID }: { userID: string }, { data }) {
      const { id, likes, views } = found(data.people.get(userID), 'user');
      return { likes, views, followers: data.follows.countTowards(id) };
    },
  },

  types: {
    PrivateProfile: {
      ...shared,
      melonsAmount: () => 0,
      meta: ({ pendingSteps }: Person) => ({ pendingSteps }),
    },
    PublicProfileEdge: {
      relations: ({ node }: { node: Person }, _, { data, viewerId }) => ({
        followedBy: data.follows.has(node.id, viewerId),
        following: data.follows.has(viewerId, node.id),
      }),
    },
    PublicProfile: {
      ...shared,
      age: (person: Person, _, { viewerId }) => (person.id === viewerId ? person.age : null),
      isFollowing: ({ id }: Person, _, { data, viewerId }) => data.follows.has(viewerId, id),
      followsMe: ({ id }: Person, _, { data, viewerId }) => data.follows.has(id, viewerId),
      isBlocked: ({ id }: Person, _, { data, viewerId }) => data.blocks.has(viewerId, id),
    },
  },
};
