import { useEffect } from 'react';
import { useIsInFront } from './useIsInFront';

/** Calls the function when the page first appears, and each time it is in front again after another page has closed. */
export function useCameToFront(cameToFront: () => unknown) {
  const isInFront = useIsInFront();
  useEffect(() => {
    if (isInFront) void cameToFront();
  }, [isInFront, cameToFront]);
}
