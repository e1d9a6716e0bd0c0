import { untranslatedTexts, screenReaderTexts, translated, type OmbrelUiTexts } from '../src/OmbrelUiTexts';

/** For the tests of parts. The app passes its own texts. */
export const englishUiTexts: OmbrelUiTexts = { ...translated, ...untranslatedTexts, ...screenReaderTexts };
