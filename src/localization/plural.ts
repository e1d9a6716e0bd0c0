/**
 * Returns `one` for counts that the language treats as singular, otherwise `other`. `count` may be formatted, such as
 * "1.5K".
 */
type ChooseForm = (count: number | string, one: string, other: string) => string;

const likeOne =
  (countsLikeOne: RegExp): ChooseForm =>
  (count, one, other) =>
    countsLikeOne.test(String(count)) ? one : other;

const onlyOne = likeOne(/^1$/);
const zeroAndOne = likeOne(/^[01]$/);
const notEndingIn4Or6Or9 = likeOne(/[^469]$/);

/** The plural rules by language, since phones have no `Intl.PluralRules`. Japanese, Korean and Chinese need none. */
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
