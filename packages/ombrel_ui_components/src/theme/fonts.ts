/** Embedded when the app is built, so phones show it from the first frame. */
export const fontFamily = 'Figtree';

/** For a few words in a serif font, such as "Ombrel is". */
export const serifFontFamily = 'Fenix';

/** A serif font for single words on the pages that invite friends, such as "Finding". */
export const bookFontFamily = 'Faustina';

/** For the words "more friends" on the page that finds friends. */
export const displayFontFamily = 'Federo';
