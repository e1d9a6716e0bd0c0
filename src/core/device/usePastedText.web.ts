import { useEffect, useEffectEvent } from 'react';
import { useIsPageFocused } from 'ombrel_ui_components/src/visibility/useIsPageFocused';
import type { usePastedText as OnPhones } from './usePastedText';

/** Calls `onText` with text pasted by keyboard on a page without a text field. Needs no clipboard permission. */
export const usePastedText: typeof OnPhones = (isEnabled, onText) => {
  // Text that is pasted while another page is on top belongs to that page.
  const isInFront = useIsPageFocused();
  const reportText = useEffectEvent(onText);
  useEffect(() => {
    if (!isEnabled || !isInFront) return () => {};
    const onPaste = ({ clipboardData }: ClipboardEvent) => reportText(clipboardData?.getData('text') ?? '');
    document.addEventListener('paste', onPaste);
    return () => document.removeEventListener('paste', onPaste);
  }, [isEnabled, isInFront]);
};
