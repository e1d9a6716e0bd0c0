import type { ReactNode } from 'react';
import { Platform, useWindowDimensions } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import type { MainTab } from 'ombrel_ui_components/src/bars/OmbrelNavItem';
import { useIsKeyboardOpen } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { openMainTab } from '../../../../core/navigation/navigation';
import { MainBar } from './MainBar';

interface Props {
  /** Where the page belongs. */
  tab: MainTab;
  children: ReactNode;
}

/** For a page that covers the main one, and has its bar nevertheless. A keyboard leaves no room for it. */
export function AboveMainBar({ tab, children }: Props) {
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  // Browsers tell nothing of a phone's keyboard: the window ends above it.
  const isWindowLow = Platform.OS === 'web' && height < 480;
  const hasRoom = !useIsKeyboardOpen() && !isWindowLow;
  const bottom = hasRoom ? 0 : insets.bottom;
  return (
    <>
      <SafeAreaInsetsContext.Provider value={{ ...insets, bottom }}>
        {children}
      </SafeAreaInsetsContext.Provider>
      {hasRoom && <MainBar selected={tab} onOpen={openMainTab} />}
    </>
  );
}
