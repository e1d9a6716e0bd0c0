import { loadWithoutDuplicates } from '../../../core/lists/loadWithoutDuplicates';
import type { CursorInput, Id } from '../../../core/paging';
import { searchVoteCandidates } from '../data/electionsRepository';
import type { DirectorCandidate } from './election';

/**
 * Loads the next page of candidates, without those already `there`: new votes can move candidates between pages. The
 * `idOf` option of a `SearchedList` does the same, but the caller would then show errors that `loadWithoutDuplicates` recovers from.
 */
export const searchCandidates = (
  circleId: Id,
  text: string,
  cursor: CursorInput,
  there: readonly DirectorCandidate[],
) =>
  loadWithoutDuplicates(
    cursor,
    (from) => searchVoteCandidates(circleId, text, from),
    ({ user }) => user.id,
    there,
  );
