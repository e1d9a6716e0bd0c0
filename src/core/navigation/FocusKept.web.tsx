import { useEffect, useRef, type ReactNode } from 'react';
import { useIsInFront } from 'ombrel_ui_components/src/visibility/useIsInFront';

/** Whoever comes back to a page goes on with the keyboard where they left it. */
export function FocusKept({ children }: { children: ReactNode }) {
  const isInFront = useIsInFront();
  const last = useRef<HTMLElement>(null);
  useEffect(() => {
    if (isInFront && document.activeElement === document.body) last.current?.focus({ preventScroll: true });
  }, [isInFront]);
  return (
    <div
      style={{ display: 'contents' }}
      onFocus={({ target }) => {
        last.current = target;
      }}
    >
      {children}
    </div>
  );
}
