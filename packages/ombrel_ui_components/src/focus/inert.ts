/**
 * For a view that may well be seen, but shouldn't be found while `isInert`. A browser would lead the keyboard into it;
 * phones don't know `inert` and need only the rest.
 */
export const inert = (isInert = true): { 'aria-hidden': boolean } =>
  ({ 'aria-hidden': isInert, inert: isInert }) as { 'aria-hidden': boolean };
