/**
 * Picks a word by a count, which may be written already: the first word goes with the counts that the language treats
 * like one.
 */
type ChooseForm = (count: number | string, one: string, other: string) => string;

const likeOne =
  (countsLikeOne: RegExp): ChooseForm =>
  (count, one, other) =>
    countsLikeOne.test(String(count)) ? one : other;

const onlyOne = likeOne(/^1$/);
const zeroAndOne = likeOne(/^[01]$/);
const notEndingIn4Or6Or9 = likeOne(/[^469]$/);

/** Phones lack a part of `Intl` that knows these rules. Japanese, Korean and Chinese need none. */
export const plural = {
  de: onlyOne,
  en: onlyOne,
  es: onlyOne,
  ka: onlyOne,
  fr: zeroAndOne,
  hi: zeroAndOne,
  pt: zeroAndOne,
  tl: notEndingIn4Or6Or9,
};
