import { loadNew } from '../../../core/lists/loadNew';
import type { CursorInput, Id } from '../../../core/paging';
import { searchVoteCandidates } from '../data/electionsRepository';
import type { DirectorCandidate } from './election';

/**
 * Loads the next page of candidates, without those already `there`: new votes can move candidates between pages. The
 * `idOf` option of a `SearchedList` does the same, but the caller would then show errors that `loadNew` recovers from.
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
