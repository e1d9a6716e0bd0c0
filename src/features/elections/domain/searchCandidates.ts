import { loadPastGone } from '../../../core/lists/loadPastGone';
import { loadUnknown } from '../../../core/lists/loadUnknown';
import type { CursorInput, Id } from '../../../core/paging';
import { searchVoteCandidates } from '../data/electionsRepository';
import type { DirectorCandidate } from './election';

const idOf = ({ user }: DirectorCandidate) => user.id;

/** The next page of those who can be voted for. Votes move people while pages come in: whoever is `there` stays alone. */
export const searchCandidates = (
  circleId: Id,
  text: string,
  cursor: CursorInput,
  there: readonly DirectorCandidate[],
) => {
  const load = (from: CursorInput) => searchVoteCandidates(circleId, text, from);
  return loadUnknown(cursor, (next) => loadPastGone(next, load, idOf, there), idOf, there);
};
