/**
 * Returns the current progress of a loop, from 0 to 1. `duration` is in milliseconds. All loops follow the clock, so
 * that a background continues on the next page without a jump.
 */
export function loopProgress(duration: number): number {
  'worklet';
  return (Date.now() % duration) / duration;
}
