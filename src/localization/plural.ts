/** Picks a word by a count: the first argument goes with the counts that the language treats like one. */
type ChooseForm = (count: number, one: string, other: string) => string;

const likeOne =
  (isLikeOne: (count: number) => boolean): ChooseForm =>
  (count, one, other) =>
    isLikeOne(count) ? one : other;

const onlyOne = likeOne((count) => count === 1);
const zeroAndOne = likeOne((count) => count === 0 || count === 1);
const notEndingIn4Or6Or9 = likeOne((count) => ![4, 6, 9].includes(Math.abs(count) % 10));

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
