/** The content moves slower than the finger. `FURTHEST` and `DISMISSED_AT` are fractions of the screen's height. */
export const SENSITIVITY = 0.7;
export const FURTHEST = 0.4;
export const DISMISSED_AT = 0.15;
