/*
 * Answers queries about the election of a circle and records votes. Both queries build on
 * `candidatesOf`, which joins the current standings with the members who have no votes. Anyone who
 * may read the circle can get its standings, but searching candidates and voting go through
 * `getCircleAsMember`. A vote is stored within `changeVotes`, so that the candidates it affects
 * are notified.
 */
import type { Circle } from '../../data/circles.ts';
import { matchesName } from '../../data/people.ts';
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { type Cursor, pageBy } from '../../graphql/page.ts';
import { requireFound, Refusal } from '../../refusal.ts';
import { getReadableCircle } from '../circles/circles.ts';
import { changeVotes } from './changeVotes.ts';
import { standingsOf } from './standings.ts';

/**
 * Refuses an unknown circle and a viewer who isn't a member with different errors.
 */
function getCircleAsMember({ data, viewerId }: Context, id: string): Circle {
  const circle = requireFound(data.circles.get(id), 'circle');
  if (!circle.members.has(viewerId)) throw new Refusal('PermissionDenied', 'not a member of this circle');
  return circle;
}

/**
 * Position 0 marks a candidate without a rank, since real positions start at 1.
 */
const withoutVotes = { votesCount: 0, votesPercent: 0, position: 0, margin: 0 };

/** Returns all members as candidates, those with votes first. */
function candidatesOf({ data }: Context, circle: Circle) {
  const standings = standingsOf(data, circle);
  const idsWithVotes = new Set(standings.map(({ userId }) => userId));
  const others = circle.members
    .keys()
    .filter((userId) => !idsWithVotes.has(userId))
    .map((userId) => ({ userId, ...withoutVotes }));
  // Leaves out candidates whose ID has no entry in `data.people`.
  return [...standings, ...others].flatMap(({ userId, ...standing }) => {
    const user = data.people.get(userId);
    return user ? [{ user, ...standing }] : [];
  });
}

export const voting: Resolvers = {
  queries: {
    getGovernance({ circleId }: { circleId: string }, context) {
      const circle = getReadableCircle(context, circleId);
      const { viewerId } = context;
      const allVotes = candidatesOf(context, circle)
        .filter(({ votesCount }) => votesCount > 0)
        .map((candidate) => ({ circleId, candidateId: candidate.user.id, candidate }));
      const mySeedsCount = circle.seeds.get(viewerId) ?? 0;
      // Becomes false or undefined if the viewer has no seeds, isn't a member or hasn't voted.
      // None of these equals a candidate's ID, so `myVotes` is empty then. A stored vote thus
      // stays hidden while its voter has no seeds.
      const chosenId = mySeedsCount > 0 && circle.members.has(viewerId) && circle.votes.get(viewerId);
      const myVotes = allVotes.filter(({ candidateId }) => candidateId === chosenId);
      return {
        circleId,
        allVotesTotal: allVotes.reduce((sum, { candidate }) => sum + candidate.votesCount, 0),
        myVotesTotal: myVotes.length > 0 ? mySeedsCount : 0,
        mySeedsCount,
        allVotes,
        myVotes,
      };
    },

    searchVoteCandidates(
      { circleId, search, cursor }: { circleId: string; search: string; cursor: Cursor },
      context,
    ) {
      const circle = getCircleAsMember(context, circleId);
      return pageBy(
        candidatesOf(context, circle).filter(({ user }) => matchesName(user, search)),
        cursor,
        ({ user }) => user.id,
      );
    },
  },

  mutations: {
    voteForDirector({ userId, circleId }: { userId: string; circleId: string }, context) {
      const circle = getCircleAsMember(context, circleId);
      // Only members can receive votes, because `standingsOf` ignores votes for others.
      requireFound(circle.members.get(userId), 'member');
      if (!circle.seeds.get(context.viewerId)) return { success: false };
      // Votes are keyed by voter, so a new choice replaces the previous one.
      changeVotes(context, circle, () => circle.votes.set(context.viewerId, userId));
      return done;
    },
  },
};
