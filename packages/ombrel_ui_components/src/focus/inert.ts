/**
 * Hides a view from the keyboard and from screen readers while `isInert`, even if it is visible. Phones don't support
 * `inert`: `aria-hidden` is enough for them.
 */
export const inert = (isInert = true): { 'aria-hidden': boolean } =>
  ({ 'aria-hidden': isInert, inert: isInert }) as { 'aria-hidden': boolean };
