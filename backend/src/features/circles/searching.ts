/*
 * Searches the names and descriptions of circles whose content the viewer can see. Circles with a
 * match in the name come first, and bigger ones go before smaller ones within each group.
 */
import { canSeeContent, type Circle } from '../../data/circles.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';

interface Asked {
  searchQuery?: string | null;
  cursor: Cursor;
}

export const searching: Resolvers = {
  queries: {
    circlesConnection({ searchQuery, cursor }: Asked, { data, viewerId }) {
      const wanted = searchQuery?.trim().toLowerCase() ?? '';
      const fits = (circle: Circle) =>
        canSeeContent(circle, viewerId) &&
        `${circle.name}\n${circle.description}`.toLowerCase().includes(wanted);
      // An empty search matches every name, so size alone decides the order then.
      const isNamedSo = ({ name }: Circle) => Number(name.toLowerCase().includes(wanted));
      return pageOf(
        [...data.circles.values()].sort(
          (a, b) => isNamedSo(b) - isNamedSo(a) || b.members.size - a.members.size,
        ),
        cursor,
        fits,
      );
    },
  },
};
