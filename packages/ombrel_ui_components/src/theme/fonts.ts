/** Embedded when the app is built, so phones show it from the first frame. */
export const fontFamily = 'Figtree';

/** For a few words in a serif font, such as "Ombrel is". */
export const serifFontFamily = 'Fenix';

/** For "Finding" and "invite only". */
export const bookFontFamily = 'Faustina';

/** For "more friends". */
export const displayFontFamily = 'Federo';
