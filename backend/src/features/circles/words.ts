/*
 * Lists, adds and removes the forbidden words of a circle. Every operation gets the words through
 * one helper, which demands the right to manage the circle, even for reading. Words are trimmed
 * and put in lower case on the way in, and removal and search do the same with their input.
 */
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { type Cursor, pageBy } from '../../graphql/page.ts';
import { getCircleWithRight } from './circles.ts';

interface Words {
  circleId: string;
  words: string[];
}

/** Words that are forbidden in a circle. */
export const blacklistedWords: Resolvers = {
  queries: {
    blwConnection(
      {
        cursor,
        blwConnectionInput: { circleId, searchQuery },
      }: { cursor: Cursor; blwConnectionInput: { circleId: string; searchQuery?: string | null } },
      context,
    ) {
      // A copy, because the list is extended and sorted below and the stored words must stay as
      // they are.
      const words = [...wordsOf(context, circleId)];
      const wanted = searchQuery?.trim().toLowerCase() ?? '';
      const fitting = words.filter((word) => word.includes(wanted));
      // The cursor may be a word that was removed since the last page.
      if (cursor.id && !fitting.includes(cursor.id)) fitting.push(cursor.id);
      // Sorting after the cursor's word was put back gives that word its old alphabetical place,
      // so paging can continue from there.
      const { edges, pageInfo } = pageBy(fitting.sort(), cursor, (word) => word);
      return { pageInfo, edges: edges.map(({ node }) => ({ word: node })) };
    },
  },

  mutations: {
    addCustomBLWords({ addCustomBLWordsInput: input }: { addCustomBLWordsInput: Words }, context) {
      const known = wordsOf(context, input.circleId);
      // Blank entries are skipped. " Jackpot" and "jackpot" end up as one word.
      for (const word of input.words) if (word.trim()) known.add(stored(word));
      return done;
    },

    removeCustomBLWords({ removeCustomBLWordInput: input }: { removeCustomBLWordInput: Words }, context) {
      const known = wordsOf(context, input.circleId);
      for (const word of input.words) known.delete(stored(word));
      return done;
    },
  },
};

/** Words are stored in lower case, so that case doesn't matter. */
const stored = (word: string) => word.trim().toLowerCase();

const wordsOf = (context: Context, circleId: string) =>
  getCircleWithRight(context, circleId, 'canManageCircle').blacklistedWords;
