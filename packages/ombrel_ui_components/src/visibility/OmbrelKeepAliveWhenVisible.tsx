import { createContext, useContext, type ReactNode } from 'react';
import { OmbrelVisibilityDetector } from './OmbrelVisibilityDetector';

/** How the list around an item hears that it has to keep it, and when it may let go. */
export const KeepAliveContext = createContext<(isWanted: boolean) => void>(() => {});

/** An item of a list that isn't to be built anew while it can be seen whole. */
export function OmbrelKeepAliveWhenVisible({ children }: { children: ReactNode }) {
  const keep = useContext(KeepAliveContext);
  return (
    <OmbrelVisibilityDetector threshold={1} onVisible={() => keep(true)} onHidden={() => keep(false)}>
      {children}
    </OmbrelVisibilityDetector>
  );
}
