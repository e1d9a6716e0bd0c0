import { loadNew } from '../../../core/lists/loadNew';
import type { CursorInput, Id } from '../../../core/paging';
import { searchVoteCandidates } from '../data/electionsRepository';
import type { DirectorCandidate } from './election';

/**
 * The next page of those who can be voted for. Votes move people while pages come in: whoever is `there` stays alone. The list
 * could see to that by itself, but whoever asks here tells of each failure, and a place that is found again is none.
 */
export const searchCandidates = (
  circleId: Id,
  text: string,
  cursor: CursorInput,
  there: readonly DirectorCandidate[],
) =>
  loadNew(
    cursor,
    (from) => searchVoteCandidates(circleId, text, from),
    ({ user }) => user.id,
    there,
  );
