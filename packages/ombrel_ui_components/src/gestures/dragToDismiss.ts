/** The content moves slower than the finger, by this factor. */
export const SENSITIVITY = 0.7;
/** As fractions of the screen's height: how far the content moves at most, and from where on it is dismissed. */
export const MAX_SHIFT = 0.4;
export const DISMISS_THRESHOLD = 0.15;
