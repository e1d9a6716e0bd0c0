import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import type { Id } from '../../../core/paging';
import { success } from '../../../core/result';
import * as repository from '../data/electionsRepository';
import { loadElection } from './ElectionStore';

/** Gives all of the user's votes in a circle to one member. Replaces an earlier vote. */
export async function voteForDirector(circleId: Id, userId: Id) {
  const result = await checkAfterLostResponse(repository.voteForDirector(circleId, userId), async () => {
    const election = await loadElection(circleId);
    const isVoteSaved = 'value' in election && election.value.myVotes.some(({ user }) => user.id === userId);
    return isVoteSaved ? success(undefined) : undefined;
  });
  // Update the page with the results, which is open below this one.
  if ('value' in result) void loadElection(circleId);
  return result;
}
