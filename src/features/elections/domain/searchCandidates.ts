import { loadWithoutDuplicates } from '../../../core/lists/loadWithoutDuplicates';
import type { CursorInput, Id } from '../../../core/paging';
import { searchVoteCandidates } from '../data/electionsRepository';
import type { DirectorCandidate } from './election';

/**
 * Loads the next page of candidates, without those in `loadedCandidates`: new votes can move candidates between pages.
 * The `idOf` option of `SearchedList` does the same, but then the caller would also show an error sheet for errors that
 * `loadWithoutDuplicates` recovers from.
 */
export const searchCandidates = (
  circleId: Id,
  text: string,
  cursor: CursorInput,
  loadedCandidates: readonly DirectorCandidate[],
) =>
  loadWithoutDuplicates(
    cursor,
    (nextCursor) => searchVoteCandidates(circleId, text, nextCursor),
    ({ user }) => user.id,
    loadedCandidates,
  );
