import { loadPastGone } from '../../../core/graphql/loadPastGone';
import type { CursorInput, Id } from '../../../core/paging';
import { mapSuccess } from '../../../core/result';
import { searchVoteCandidates } from '../data/electionsRepository';
import type { DirectorCandidate } from './election';

const idOf = ({ user }: DirectorCandidate) => user.id;

/** The next page of those who can be voted for. Votes move people while pages come in: whoever is `there` stays alone. */
export const searchCandidates = (
  circleId: Id,
  text: string,
  cursor: CursorInput,
  there: readonly DirectorCandidate[],
) =>
  mapSuccess(
    loadPastGone(cursor, (from) => searchVoteCandidates(circleId, text, from), idOf, there),
    (page) => {
      if (!cursor.id) return page;
      const known = new Set(there.map(idOf));
      return { ...page, items: page.items.filter((candidate) => !known.has(idOf(candidate))) };
    },
  );
