import { canLookInto, type Circle } from '../../data/circles.ts';
import type { Answers } from '../../graphql/answers.ts';
import { type Cursor, pageOf } from '../../graphql/page.ts';

interface Asked {
  searchQuery?: string | null;
  cursor: Cursor;
}

export const searching: Answers = {
  queries: {
    circlesConnection({ searchQuery, cursor }: Asked, { data, viewerId }) {
      const wanted = searchQuery?.trim().toLowerCase() ?? '';
      const fits = (circle: Circle) =>
        canLookInto(circle, viewerId) &&
        `${circle.name}\n${circle.description}`.toLowerCase().includes(wanted);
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
