import { loadWithoutDuplicates } from '../../../core/lists/loadWithoutDuplicates';
import type { CursorInput, Id } from '../../../core/paging';
import { searchVoteCandidates } from '../data/electionsRepository';
import type { DirectorCandidate } from './election';

/**
 * Loads the next page of candidates, without those in `loadedCandidates`: new votes can move candidates between pages.
 * Don't use the `idOf` option of `SearchedList` instead: the caller shows an error sheet for each failed request, but
 * `loadWithoutDuplicates` recovers from some failures.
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
