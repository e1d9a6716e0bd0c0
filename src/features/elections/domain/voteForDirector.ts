import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import type { Id } from '../../../core/paging';
import { success } from '../../../core/result';
import * as repository from '../data/electionsRepository';
import { loadElection } from './ElectionStore';

/** Gives all one's votes in a circle to one of its members, in place of an earlier choice. */
export async function voteForDirector(circleId: Id, userId: Id) {
  const answer = await lookWhenLost(repository.voteForDirector(circleId, userId), async () => {
    const election = await loadElection(circleId);
    const isVotedFor = 'value' in election && election.value.myVotes.some(({ user }) => user.id === userId);
    return isVotedFor ? success(undefined) : undefined;
  });
  // The page of the standings lies below.
  if ('value' in answer) void loadElection(circleId);
  return answer;
}
