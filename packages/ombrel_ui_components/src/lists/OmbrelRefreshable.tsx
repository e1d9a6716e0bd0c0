import { createContext, useContext, useState, type ReactNode } from 'react';
import { useUiLog } from '../OmbrelUiProvider';

type Refresh = {
  isRunning: boolean;
  start: () => void;
  /** How far below the upper edge the sign of a refresh stands. */
  displacement: number;
  hasOwnButton: boolean;
};

const RefreshContext = createContext<Refresh | undefined>(undefined);

type Props = {
  /** Ends when the new content is there. */
  onRefresh: () => Promise<unknown>;
  /** A refresh that began elsewhere shows as well. */
  isRefreshing?: boolean;
  displacement?: number;
  /** The page has a `RefreshButton` in its bar, so the list needs none. */
  hasOwnButton?: boolean;
  children: ReactNode;
};

/**
 * Lets people refresh the list or `RefreshableScrollView` inside: by a pull at its upper edge on phones, by a button
 * there in the browser.
 */
export function OmbrelRefreshable(props: Props) {
  const { onRefresh, isRefreshing = false, displacement = 0, hasOwnButton = false, children } = props;
  const log = useUiLog();
  const [isAsked, setIsAsked] = useState(false);
  const isRunning = isAsked || isRefreshing;
  const start = async () => {
    if (isRunning) return;
    setIsAsked(true);
    try {
      await onRefresh();
    } catch (error) {
      log('refreshing', error);
    }
    setIsAsked(false);
  };
  return (
    <RefreshContext value={{ isRunning, start: () => void start(), displacement, hasOwnButton }}>
      {children}
    </RefreshContext>
  );
}

/** The refresh that a scrolling view stands in, if any. */
export const useRefresh = () => useContext(RefreshContext);
