import { useSyncExternalStore } from 'react';

const wish = globalThis.matchMedia?.('(prefers-reduced-motion: reduce)');

export const useLessMotion = () =>
  useSyncExternalStore(
    (changed) => {
      wish?.addEventListener('change', changed);
      return () => wish?.removeEventListener('change', changed);
    },
    () => wish?.matches ?? false,
  );
