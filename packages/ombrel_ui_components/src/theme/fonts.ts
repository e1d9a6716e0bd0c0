/** Embedded when the app is built, so phones show it from the first frame. */
export const fontFamily = 'Figtree';

/** For the few words that stand in a serif, such as "Ombrel is". */
export const serifFontFamily = 'Fenix';

/** For "Finding" and "invite only". */
export const bookFontFamily = 'Faustina';

/** For "more friends". */
export const displayFontFamily = 'Federo';
