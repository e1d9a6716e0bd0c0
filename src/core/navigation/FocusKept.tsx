import type { ReactNode } from 'react';

/** Phones give a page that is back its screen reader's focus by themselves. */
export const FocusKept = ({ children }: { children: ReactNode }) => children;
