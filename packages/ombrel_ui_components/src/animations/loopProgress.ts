/**
 * Returns the current progress of a loop, from 0 to 1. `duration` is in milliseconds. All loops follow the clock, so
 * that a background continues on the next page without a jump.
 */
export const loopProgress = (duration: number): number => (Date.now() % duration) / duration;
