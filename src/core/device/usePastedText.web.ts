import { useEffect, useEffectEvent } from 'react';
import { useIsPageFocused } from 'ombrel_ui_components/src/visibility/useIsPageFocused';
import type { usePastedText as OnPhones } from './usePastedText';

/** Calls `onText` with text pasted by keyboard on a page without a text field. Needs no clipboard permission. */
export const usePastedText: typeof OnPhones = (isWanted, onText) => {
  // Text that is pasted while another page is on top belongs to that page.
  const isInFront = useIsPageFocused();
  const take = useEffectEvent(onText);
  useEffect(() => {
    if (!isWanted || !isInFront) return () => {};
    const paste = ({ clipboardData }: ClipboardEvent) => take(clipboardData?.getData('text') ?? '');
    document.addEventListener('paste', paste);
    return () => document.removeEventListener('paste', paste);
  }, [isWanted, isInFront]);
};
