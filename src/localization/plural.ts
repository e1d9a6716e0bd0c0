/** Returns `one` for counts that take the singular, otherwise `other`. `count` may be formatted, such as "1.5K". */
type ChooseForm = (count: number | string, one: string, other: string) => string;

const singularFor =
  (singularCounts: RegExp): ChooseForm =>
  (count, one, other) =>
    singularCounts.test(String(count)) ? one : other;

const singularForOne = singularFor(/^1$/);
const singularForZeroAndOne = singularFor(/^[01]$/);
const singularUnlessEndingIn4Or6Or9 = singularFor(/[^469]$/);

/** The plural rules by language, since phones have no `Intl.PluralRules`. Japanese, Korean and Chinese need none. */
export const plural = {
  de: singularForOne,
  en: singularForOne,
  es: singularForOne,
  ka: singularForOne,
  fr: singularForZeroAndOne,
  hi: singularForZeroAndOne,
  pt: singularForZeroAndOne,
  tl: singularUnlessEndingIn4Or6Or9,
};
