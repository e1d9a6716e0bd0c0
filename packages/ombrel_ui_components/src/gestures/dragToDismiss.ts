/** The content follows the finger a little slower, and no further than this part of the height. */
export const SENSITIVITY = 0.7;
export const FURTHEST = 0.4;
export const DISMISSED_AT = 0.15;
