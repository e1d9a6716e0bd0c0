import { useEffect } from 'react';
import { useIsInFront } from './useIsInFront';

/** Calls when the page comes to the front: at first, and each time that what lay above it has gone. */
export function useCameToFront(cameToFront: () => unknown) {
  const isInFront = useIsInFront();
  useEffect(() => {
    if (isInFront) void cameToFront();
  }, [isInFront, cameToFront]);
}
