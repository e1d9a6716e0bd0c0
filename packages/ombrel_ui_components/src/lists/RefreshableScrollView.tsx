import type { ReactNode } from 'react';
import { SheetAwareScrollView } from '../layout/SheetAwareScrollView';
import { useRefreshControl } from './useRefreshControl';

/** Makes content other than a list refreshable, such as an empty page. Needs an `OmbrelRefreshable` around it. */
export function RefreshableScrollView({ children }: { children: ReactNode }) {
  const { refreshControl, refreshButton } = useRefreshControl();
  return (
    <SheetAwareScrollView refreshControl={refreshControl} contentContainerStyle={{ flexGrow: 1 }}>
      {refreshButton}
      {children}
    </SheetAwareScrollView>
  );
}
