import type { RefObject } from 'react';

/** Phones announce new pages to screen readers by themselves. */
export const useAnnouncePage = (_page: RefObject<unknown>) => {};
