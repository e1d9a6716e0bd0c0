/*
 * Works out who holds how many seeds, from the maps kept on each circle. seedAmountsOf is the
 * common base: it serves a person's holdings across circles, a circle's list of holders, and the
 * check before a transfer. Both lists pass through sortByAmount, so they leave out empty holdings
 * and start with the largest.
 */
import type { Circle } from '../../data/circles.ts';
import type { Person } from '../../data/people.ts';
import type { Resolvers } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { type Cursor, pageBy } from '../../graphql/page.ts';
import { getReadableCircle } from '../circles/circles.ts';

/** Returns how many seeds of a circle a person has. */
export function seedAmountsOf({ seeds, lockedSeeds }: Circle, personId: string) {
  // Someone without an entry has 0. With 40 seeds of which 40 are locked, amountAvailable is 0.
  const amountTotal = seeds.get(personId) ?? 0;
  const amountLocked = lockedSeeds.get(personId) ?? 0;
  return { amountTotal, amountLocked, amountAvailable: amountTotal - amountLocked };
}

/**
 * Copies the entries first, so it accepts iterators and sorts without touching the source.
 */
const sortByAmount = <Amounts extends { amountTotal: number }>(entries: Iterable<Amounts>) =>
  [...entries].filter(({ amountTotal }) => amountTotal > 0).sort((a, b) => b.amountTotal - a.amountTotal);

const holdingsOf = ({ data }: Context, { id }: Person) =>
  sortByAmount(data.circles.values().map((circle) => ({ circle, ...seedAmountsOf(circle, id) })));

const sumOfSeeds = (holdings: { amountTotal: number }[]) =>
  holdings.reduce((sum, { amountTotal }) => sum + amountTotal, 0);

export const holdings: Resolvers = {
  types: {
    PrivateProfile: {
      seedsAmount: (person: Person, _, context) => sumOfSeeds(holdingsOf(context, person)),
      seeds(person: Person, { cursor }: { cursor: Cursor }, context) {
        // Computed once for both uses: the total covers all holdings, not just those on the
        // requested page.
        const allHoldings = holdingsOf(context, person);
        return {
          ...pageBy(allHoldings, cursor, ({ circle }) => circle.id),
          totalSeedsAmount: sumOfSeeds(allHoldings),
        };
      },
    },
    Circle: {
      seedsConnection({ id }: Circle, _, context) {
        const circle = getReadableCircle(context, id);
        const holders = sortByAmount(
          circle.seeds.keys().flatMap((personId) => {
            // Seeds may belong to someone whose account is gone; the empty array makes flatMap
            // skip them.
            const owner = context.data.people.get(personId);
            return owner ? [{ owner, ...seedAmountsOf(circle, personId) }] : [];
          }),
        );
        // The limit equals the number of holders, so the single page contains them all.
        const cursorForAll = { id: '', limit: holders.length, dir: 'forward' } as const;
        return pageBy(holders, cursorForAll, ({ owner }) => owner.id);
      },
    },
  },
};
