import {
  englishOnlyTexts,
  screenReaderTexts,
  translatedTexts,
  type OmbrelUiTexts,
} from '../src/OmbrelUiTexts';

/** The English texts, for component tests. The app passes its own texts. */
export const englishUiTexts: OmbrelUiTexts = {
  ...translatedTexts,
  ...englishOnlyTexts,
  ...screenReaderTexts,
};
