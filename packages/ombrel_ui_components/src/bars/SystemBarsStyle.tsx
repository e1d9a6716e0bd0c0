import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { useIsInFront } from '../visibility/useIsInFront';

/** `keepAsIs` leaves the choice to what is inside. */
type Props = { children: ReactNode; keepAsIs?: boolean };

/** Dark clock and battery, for pages that begin light. */
export function DefaultSystemBarsStyle(props: Props) {
  return <SystemBarsStyle {...props} icons="dark" />;
}

/** Light clock and battery, for pages that begin with a dark picture. */
export function InvertedSystemBarsStyle(props: Props) {
  return <SystemBarsStyle {...props} icons="light" />;
}

/** Takes clock and battery away as long as it is drawn. */
export const NoStatusBar = () => <StatusBar hidden />;

/** For a page whose upper edge changes while it is open: what is inside stays as it is. */
export function SystemBarsStyle({ children, keepAsIs = false, icons }: Props & { icons: 'dark' | 'light' }) {
  const inFront = useIsInFront();
  return (
    <>
      {inFront && !keepAsIs && <StatusBar style={icons} />}
      {children}
    </>
  );
}
