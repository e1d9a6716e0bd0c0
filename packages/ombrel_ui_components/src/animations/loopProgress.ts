/**
 * Returns how far a loop is now, from 0 to 1. `length` is in milliseconds. All loops follow the clock, so that a
 * background continues on the next page without a jump.
 */
export const loopProgress = (length: number): number => (Date.now() % length) / length;
