/** The content moves slower than the finger, by this factor. */
export const SENSITIVITY = 0.7;
/** Fractions of the screen's height: how far the content can move, and how far it must move to be dismissed. */
export const MAX_SHIFT = 0.4;
export const DISMISS_THRESHOLD = 0.15;
