/*
 * Finds circles by text for one viewer. All circles are sorted first, and the filter for
 * visibility and text goes to the paging function along with the cursor.
 */
import { canSeeContent, type Circle } from '../../data/circles.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';

interface CirclesQuery {
  searchQuery?: string | null;
  cursor: Cursor;
}

export const searchingCircles: Resolvers = {
  queries: {
    circlesConnection({ searchQuery, cursor }: CirclesQuery, { data, viewerId }) {
      const searchText = searchQuery?.trim().toLowerCase() ?? '';
      // The line break between name and description keeps a one-line search from matching across
      // the two.
      const matches = (circle: Circle) =>
        canSeeContent(circle, viewerId) &&
        `${circle.name}\n${circle.description}`.toLowerCase().includes(searchText);
      // As numbers, matches can be subtracted: 1 - 0 puts a circle with a matching name first.
      const nameMatchScore = ({ name }: Circle) => Number(name.toLowerCase().includes(searchText));
      return pageOf(
        [...data.circles.values()].sort(
          (a, b) => nameMatchScore(b) - nameMatchScore(a) || b.members.size - a.members.size,
        ),
        cursor,
        matches,
      );
    },
  },
};
