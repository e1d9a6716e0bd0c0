import {
  englishOnlyTexts,
  screenReaderTexts,
  translatedTexts,
  type OmbrelUiTexts,
} from '../src/OmbrelUiTexts';

/** For the tests of parts. The app passes its own texts. */
export const englishUiTexts: OmbrelUiTexts = {
  ...translatedTexts,
  ...englishOnlyTexts,
  ...screenReaderTexts,
};
