/*
 * Lists, adds and removes the forbidden words of a circle. The three resolvers reach the words
 * through getBlacklist, which asks for the right to manage the circle, and the two mutations
 * change the circle's own set in place. Adding and removing share one normalization, so both
 * arrive at the same stored form.
 */
import { type Resolvers, done } from '../../graphql/resolvers.ts';
import type { Context } from '../../graphql/Context.ts';
import { type Cursor, pageBy } from '../../graphql/page.ts';
import { getCircleWithRight } from './circles.ts';

interface WordsInput {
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
      // Copied into an array, so that pushing the cursor and sorting leave the circle's set alone.
      const words = [...getBlacklist(context, circleId)];
      // Without a search text this is an empty string, which any word includes, so the list stays
      // complete.
      const searchText = searchQuery?.trim().toLowerCase() ?? '';
      const matchingWords = words.filter((word) => word.includes(searchText));
      // The cursor may be a word that was removed since the last page.
      if (cursor.id && !matchingWords.includes(cursor.id)) matchingWords.push(cursor.id);
      // Sorting comes after the push: with apple and cherry left and banana as cursor, banana
      // falls between them and marks where to go on.
      const { edges, pageInfo } = pageBy(matchingWords.sort(), cursor, (word) => word);
      return { pageInfo, edges: edges.map(({ node }) => ({ word: node })) };
    },
  },

  mutations: {
    addCustomBLWords({ addCustomBLWordsInput: input }: { addCustomBLWordsInput: WordsInput }, context) {
      const blacklist = getBlacklist(context, input.circleId);
      // Blank words are skipped. Spam with spaces around it is stored as spam, and adding it twice
      // has no effect.
      for (const word of input.words) if (word.trim()) blacklist.add(normalizeWord(word));
      return done;
    },

    removeCustomBLWords(
      { removeCustomBLWordInput: input }: { removeCustomBLWordInput: WordsInput },
      context,
    ) {
      const blacklist = getBlacklist(context, input.circleId);
      for (const word of input.words) blacklist.delete(normalizeWord(word));
      return done;
    },
  },
};

/** Words are stored in lower case, so that case doesn't matter. */
const normalizeWord = (word: string) => word.trim().toLowerCase();

const getBlacklist = (context: Context, circleId: string) =>
  getCircleWithRight(context, circleId, 'canManageCircle').blacklistedWords;
