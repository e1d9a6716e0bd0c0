import { useEffect, useEffectEvent } from 'react';
import type { usePastedText as OnPhones } from './usePastedText';

/** What somebody pastes with the keyboard while no field has the focus. It needs no permission for the clipboard. */
export const usePastedText: typeof OnPhones = (isWanted, onText) => {
  const take = useEffectEvent(onText);
  useEffect(() => {
    if (!isWanted) return () => {};
    const paste = ({ clipboardData }: ClipboardEvent) => take(clipboardData?.getData('text') ?? '');
    document.addEventListener('paste', paste);
    return () => document.removeEventListener('paste', paste);
  }, [isWanted]);
};
