import { useEffect, useEffectEvent } from 'react';
import { useIsInFront } from 'ombrel_ui_components/src/visibility/useIsInFront';
import type { usePastedText as OnPhones } from './usePastedText';

/** What somebody pastes with the keyboard on a page that has no field. It needs no permission for the clipboard. */
export const usePastedText: typeof OnPhones = (isWanted, onText) => {
  // What is pasted on a page above is meant for that one.
  const isInFront = useIsInFront();
  const take = useEffectEvent(onText);
  useEffect(() => {
    if (!isWanted || !isInFront) return () => {};
    const paste = ({ clipboardData }: ClipboardEvent) => take(clipboardData?.getData('text') ?? '');
    document.addEventListener('paste', paste);
    return () => document.removeEventListener('paste', paste);
  }, [isWanted, isInFront]);
};
