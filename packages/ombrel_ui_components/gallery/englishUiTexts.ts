import { shared, spoken, translated, type OmbrelUiTexts } from '../src/OmbrelUiTexts';

/** For the tests of parts; the app passes its own table. */
export const englishUiTexts: OmbrelUiTexts = { ...translated, ...shared, ...spoken };
