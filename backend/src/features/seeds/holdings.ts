import type { Circle } from '../../data/circles.ts';
import type { Person } from '../../data/people.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { type Cursor, pageBy } from '../../graphql/page.ts';
import { getReadableCircle } from '../circles/circles.ts';

/** Returns how many seeds of a circle a person has. */
export function amountsOf({ seeds, lockedSeeds }: Circle, personId: string) {
  const amountTotal = seeds.get(personId) ?? 0;
  const amountLocked = lockedSeeds.get(personId) ?? 0;
  return { amountTotal, amountLocked, amountAvailable: amountTotal - amountLocked };
}

const mostFirst = <Amounts extends { amountTotal: number }>(all: Iterable<Amounts>) =>
  [...all].filter(({ amountTotal }) => amountTotal > 0).sort((a, b) => b.amountTotal - a.amountTotal);

const holdingsOf = ({ data }: Context, { id }: Person) =>
  mostFirst(data.circles.values().map((circle) => ({ circle, ...amountsOf(circle, id) })));

const sumOf = (holdings: { amountTotal: number }[]) =>
  holdings.reduce((sum, { amountTotal }) => sum + amountTotal, 0);

export const holdings: Resolvers = {
  types: {
    PrivateProfile: {
      seedsAmount: (person: Person, _, context) => sumOf(holdingsOf(context, person)),
      seeds(person: Person, { cursor }: { cursor: Cursor }, context) {
        const all = holdingsOf(context, person);
        return { ...pageBy(all, cursor, ({ circle }) => circle.id), totalSeedsAmount: sumOf(all) };
      },
    },
    Circle: {
      seedsConnection({ id }: Circle, _, context) {
        const circle = getReadableCircle(context, id);
        const holders = mostFirst(
          circle.seeds.keys().flatMap((personId) => {
            const owner = context.data.people.get(personId);
            return owner ? [{ owner, ...amountsOf(circle, personId) }] : [];
          }),
        );
        const all = { id: '', limit: holders.length, dir: 'forward' } as const;
        return pageBy(holders, all, ({ owner }) => owner.id);
      },
    },
  },
};
