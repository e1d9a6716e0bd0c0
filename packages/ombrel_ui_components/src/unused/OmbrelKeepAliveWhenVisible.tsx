import { createContext, useContext, type ReactNode } from 'react';
import { OmbrelVisibilityDetector } from '../visibility/OmbrelVisibilityDetector';

/** Called by an item to tell the surrounding list whether it must keep the item mounted. */
export const KeepAliveContext = createContext<(mustKeep: boolean) => void>(() => {});

/** A list item that stays mounted while it is fully visible. */
export function OmbrelKeepAliveWhenVisible({ children }: { children: ReactNode }) {
  const setMustKeep = useContext(KeepAliveContext);
  return (
    <OmbrelVisibilityDetector
      threshold={1}
      onVisible={() => setMustKeep(true)}
      onHidden={() => setMustKeep(false)}
    >
      {children}
    </OmbrelVisibilityDetector>
  );
}
