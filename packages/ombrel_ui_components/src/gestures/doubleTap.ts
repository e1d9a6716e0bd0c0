/** The second of two quick taps comes sooner. */
export const doubleTap = 500;
