import type { OperationFailure } from '../../../core/failure';
import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { firstPage, type Id } from '../../../core/paging';
import { success, successOrNull, type Result } from '../../../core/result';
import { ChangeSignal } from '../../../core/state/ChangeSignal';
import {
  addCustomBLWords,
  getBlacklistedWords,
  removeCustomBLWords,
} from '../data/blacklistedWordsRepository';

/** Words that can't be used in a circle. */
export { getBlacklistedWords } from '../data/blacklistedWordsRepository';

/** Changes when the user has added or replaced words. */
export const savedWords = new ChangeSignal();

/** Splits a comma-separated text into words. */
export const splitWords = (text: string): readonly string[] =>
  text
    .split(',')
    .map((word) => word.trim())
    .filter((word) => word !== '');

export const addBlacklistedWords = (circleId: Id, words: readonly string[]) =>
  checkAfterLostResponse(addCustomBLWords(circleId, words), () => checkWords(circleId, words, true));

export const removeBlacklistedWord = (circleId: Id, word: string) =>
  checkAfterLostResponse(removeCustomBLWords(circleId, [word]), () => checkWords(circleId, [word], false));

/** Adds the new words before removing the old one, so that a failure loses none. */
export async function replaceBlacklistedWord(
  circleId: Id,
  word: string,
  words: readonly string[],
): Promise<Result<OperationFailure, void>> {
  const addResult = await addBlacklistedWords(circleId, words);
  const isKept = words.some((otherWord) => isSameWord(otherWord, word));
  return 'failure' in addResult || isKept ? addResult : removeBlacklistedWord(circleId, word);
}

const isSameWord = (word: string, otherWord: string) => word.toLowerCase() === otherWord.toLowerCase();

/** Returns a success if all words are on the blacklist, or none of them if `shouldBeListed` is false. */
async function checkWords(circleId: Id, words: readonly string[], shouldBeListed: boolean) {
  const pages = await Promise.all(words.map((word) => getBlacklistedWords(circleId, word, firstPage(100))));
  const isDone = pages.every(
    (page, i) => successOrNull(page)?.items.some((word) => isSameWord(word, words[i]!)) === shouldBeListed,
  );
  return isDone ? success(undefined) : undefined;
}
