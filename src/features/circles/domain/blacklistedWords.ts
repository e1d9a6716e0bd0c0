import type { OperationFailure } from '../../../core/failure';
import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { firstPage, type Id } from '../../../core/paging';
import { success, successOrNull, type Result } from '../../../core/result';
import {
  addCustomBLWords,
  getBlacklistedWords,
  removeCustomBLWords,
} from '../data/blacklistedWordsRepository';

/** Words that can't be used in a circle. */
export { getBlacklistedWords } from '../data/blacklistedWordsRepository';

/** Splits a comma-separated text into words. */
export const wordsIn = (text: string): readonly string[] =>
  text
    .split(',')
    .map((word) => word.trim())
    .filter((word) => word !== '');

export const addBlacklistedWords = (circleId: Id, words: readonly string[]) =>
  checkAfterLostResponse(addCustomBLWords(circleId, words), () => find(circleId, words, true));

export const removeBlacklistedWord = (circleId: Id, word: string) =>
  checkAfterLostResponse(removeCustomBLWords(circleId, [word]), () => find(circleId, [word], false));

/** Adds the new words before removing the old one, so that a failure loses none. */
export async function replaceBlacklistedWord(
  circleId: Id,
  word: string,
  words: readonly string[],
): Promise<Result<OperationFailure, void>> {
  const added = await addBlacklistedWords(circleId, words);
  const stays = words.some((other) => isSame(other, word));
  return 'failure' in added || stays ? added : removeBlacklistedWord(circleId, word);
}

const isSame = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

/** Returns a success if all words are on the blacklist, or none of them if `shouldExist` is false. */
async function find(circleId: Id, words: readonly string[], shouldExist: boolean) {
  const pages = await Promise.all(words.map((word) => getBlacklistedWords(circleId, word, firstPage(100))));
  const isDone = pages.every(
    (page, i) => successOrNull(page)?.items.some((word) => isSame(word, words[i]!)) === shouldExist,
  );
  return isDone ? success(undefined) : undefined;
}
