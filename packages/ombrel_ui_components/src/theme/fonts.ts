/** Embedded when the app is built, so phones show it from the first frame. */
export const fontFamily = 'Figtree';

/** For the few words that stand in a serif, such as "Ombrel is". */
export const serifFontFamily = 'Fenix';
