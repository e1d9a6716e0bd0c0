import { StatusBar } from 'expo-status-bar';
import type { ReactNode } from 'react';
import { useIsPageFocused } from '../visibility/useIsPageFocused';

/** With `keepAsIs`, the status bar stays unchanged, so that the content can set it. */
type Props = { children: ReactNode; keepAsIs?: boolean };

/** Dark icons in the phone's status bar, for pages with a light top. */
export function DefaultSystemBarsStyle(props: Props) {
  return <SystemBarsStyle {...props} icons="dark" />;
}

/** Light icons in the phone's status bar, for pages with a dark picture at the top. */
export function InvertedSystemBarsStyle(props: Props) {
  return <SystemBarsStyle {...props} icons="light" />;
}

/** Hides the phone's status bar while it is mounted. */
export const NoStatusBar = () => <StatusBar hidden />;

/**
 * Sets the color of the icons in the phone's status bar. For pages whose top changes between light and dark: the
 * content stays mounted when `icons` changes.
 */
export function SystemBarsStyle({ children, keepAsIs = false, icons }: Props & { icons: 'dark' | 'light' }) {
  const isFocused = useIsPageFocused();
  return (
    <>
      {isFocused && !keepAsIs && <StatusBar style={icons} />}
      {children}
    </>
  );
}
