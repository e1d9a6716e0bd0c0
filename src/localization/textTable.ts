import { englishOnlyTexts, screenReaderTexts, translatedTexts } from './en';
import { groupDigits } from './groupDigits';
import type { Language } from './languages';
import type { Translation } from './translation';

/** English in every language, but with the number in the language's format. */
const textsWithLargeNumbers = (language: Language) => ({
  wholeNumber: (count: number) => groupDigits(count, language),
  plusCount: (count: number) => `+${groupDigits(count, language)}`,
  moreReplies: (count: number) =>
    count === 1 ? '1 more reply' : `${groupDigits(count, language)} more replies`,
});

/** Returns all texts of the app in a language. Texts without a translation are in English. */
export const textTable = (language: Language, translation?: Partial<Translation<never>>) => ({
  language,
  ...englishOnlyTexts,
  ...translatedTexts,
  ...screenReaderTexts,
  ...textsWithLargeNumbers(language),
  ...translation,
});

export type Strings = ReturnType<typeof textTable>;
