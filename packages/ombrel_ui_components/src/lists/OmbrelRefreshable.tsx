import { createContext, useContext, useState, type ReactNode } from 'react';
import { useUiLog } from '../OmbrelUiProvider';

type Refresh = {
  isRunning: boolean;
  start: () => void;
  /** Distance of the refresh indicator from the top edge. */
  displacement: number;
  hasButtonInBar: boolean;
};

const RefreshContext = createContext<Refresh | undefined>(undefined);

type Props = {
  /** Resolves when the new content has loaded. */
  onRefresh: () => Promise<unknown>;
  /** Shows a refresh that was started elsewhere. */
  isRefreshing?: boolean;
  displacement?: number;
  /** The page has a `RefreshButton` in its bar, so the list needs none. */
  hasButtonInBar?: boolean;
  children: ReactNode;
};

/**
 * Lets the user refresh the list or `RefreshableScrollView` inside: by pull-to-refresh on phones, by a button above the
 * content in browsers.
 */
export function OmbrelRefreshable(props: Props) {
  const { onRefresh, isRefreshing = false, displacement = 0, hasButtonInBar = false, children } = props;
  const log = useUiLog();
  const [isStartedHere, setIsStartedHere] = useState(false);
  const isRunning = isStartedHere || isRefreshing;
  const start = async () => {
    if (isRunning) return;
    setIsStartedHere(true);
    try {
      await onRefresh();
    } catch (error) {
      log('refreshing a list', error);
    }
    setIsStartedHere(false);
  };
  return (
    <RefreshContext value={{ isRunning, start: () => void start(), displacement, hasButtonInBar }}>
      {children}
    </RefreshContext>
  );
}

/** The refresh state of the surrounding `OmbrelRefreshable`, if any. */
export const useRefresh = () => useContext(RefreshContext);
