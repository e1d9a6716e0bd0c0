import { createContext, useContext, type ReactNode } from 'react';
import { OmbrelVisibilityDetector } from './OmbrelVisibilityDetector';

/** Called by an item to tell the surrounding list whether it must keep the item mounted. */
export const KeepAliveContext = createContext<(isWanted: boolean) => void>(() => {});

/** A list item that stays mounted while it is fully visible. */
export function OmbrelKeepAliveWhenVisible({ children }: { children: ReactNode }) {
  const keep = useContext(KeepAliveContext);
  return (
    <OmbrelVisibilityDetector threshold={1} onVisible={() => keep(true)} onHidden={() => keep(false)}>
      {children}
    </OmbrelVisibilityDetector>
  );
}
