/**
 * For a view that stays where it is but shouldn't be found while `isHidden`. A browser would lead the keyboard into it;
 * phones don't know `inert` and need only the rest.
 */
export const outOfSight = (isHidden = true): { 'aria-hidden': boolean } =>
  ({ 'aria-hidden': isHidden, inert: isHidden }) as { 'aria-hidden': boolean };
