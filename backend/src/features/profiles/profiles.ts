/*
 * Finds profiles and works out the fields that are not stored on a person as such. The queries
 * return a person or plain numbers; the resolvers under `types` then derive links, follower counts
 * and relations when a profile is sent. The private and public types share sharedFields and differ
 * in what they add. Follows and blocks are directed: has(a, b) asks whether a follows or has
 * blocked b.
 */
import { findPersonByUsername, type Person } from '../../data/people.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { requireFound } from '../../refusal.ts';

/** Fields that private and public profiles have in common. */
const sharedFields = {
  profileImage: (person: Person, _: unknown, { absoluteUrl }: Context) => absoluteUrl(person.profileImage),
  coverImage: (person: Person, _: unknown, { absoluteUrl }: Context) => absoluteUrl(person.coverImage),
  // Encoded so that a user name with special characters stays a single part of the path.
  shareLink: (person: Person, _: unknown, { services }: Context) =>
    `${services.appUrl}/u/${encodeURIComponent(person.username)}`,
  followers: (person: Person, _: unknown, { data }: Context) => data.follows.countIncoming(person.id),
};

export const profiles: Resolvers = {
  queries: {
    myProfile: (_, { viewer }) => viewer,
    // An unknown name is not an error here, unlike an unknown id in contentStatsForProfile: the
    // answer is an empty id.
    profileGetUserIDByName: ({ userName }: { userName: string }, { data }) => ({
      userId: findPersonByUsername(data, userName)?.id ?? '',
    }),
    contentStatsForProfile({ userID }: { userID: string }, { data }) {
      const { id, likes, views } = requireFound(data.people.get(userID), 'user');
      return { likes, views, followers: data.follows.countIncoming(id) };
    },
  },

  types: {
    PrivateProfile: {
      ...sharedFields,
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
      ...sharedFields,
      // Others get null, so a person's age reaches only themselves through this type.
      age: (person: Person, _, { viewerId }) => (person.id === viewerId ? person.age : null),
      isFollowing: ({ id }: Person, _, { data, viewerId }) => data.follows.has(viewerId, id),
      followsMe: ({ id }: Person, _, { data, viewerId }) => data.follows.has(id, viewerId),
      // Tells only whether the viewer has blocked this person, not whether this person has blocked
      // the viewer.
      isBlocked: ({ id }: Person, _, { data, viewerId }) => data.blocks.has(viewerId, id),
    },
  },
};
