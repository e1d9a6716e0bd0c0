import { useEffect } from 'react';
import { useIsPageFocused } from './useIsPageFocused';

/** Calls the function when the page first appears, and each time it is in front again after another page has closed. */
export function usePageFocusEffect(onFocus: () => unknown) {
  const isInFront = useIsPageFocused();
  useEffect(() => {
    if (isInFront) void onFocus();
  }, [isInFront, onFocus]);
}
