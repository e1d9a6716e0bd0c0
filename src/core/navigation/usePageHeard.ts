import type { RefObject } from 'react';

/** Phones tell their screen readers of a new page by themselves. */
export const usePageHeard = (_page: RefObject<unknown>) => {};
