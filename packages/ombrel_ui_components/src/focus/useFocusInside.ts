import type { RefObject } from 'react';

/** Phones move their screen reader's focus by themselves. */
export function useFocusInside(_panel: RefObject<unknown>, _isInFront: boolean) {}
