import type { ReactNode } from 'react';
import { Platform, View } from 'react-native';
import { useHasFullScreenContent } from 'ombrel_ui_components/src/full_screen/FullScreenLayer';
import { useStore } from '../state/useStore';
import { overlays } from './overlays';

/**
 * Hides the pages from screen readers while a sheet is open. On phones, screen readers would read the page first. In
 * browsers, they stay within a modal dialog by themselves.
 */
export function HiddenBehindSheets({ children }: { children: ReactNode }) {
  const isFullScreen = useHasFullScreenContent();
  const isCovered = useStore(overlays.sheets).some(({ isClosing }) => !isClosing) || isFullScreen;
  if (Platform.OS === 'web') return children;
  return (
    <View aria-hidden={isCovered} style={{ flex: 1 }}>
      {children}
    </View>
  );
}
