import type { ReactNode } from 'react';
import { Platform, useWindowDimensions } from 'react-native';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';
import type { MainTab } from 'ombrel_ui_components/src/bars/OmbrelNavItem';
import { useIsKeyboardOpen } from 'ombrel_ui_components/src/layout/AboveKeyboard';
import { openMainTab } from '../../../../core/navigation/navigation';
import { MainBar } from './MainBar';

interface Props {
  /** The tab that the page belongs to. */
  tab: MainTab;
  children: ReactNode;
}

/** Adds the main bar at the bottom of a page that covers the main page. Hides the bar while the keyboard is open. */
export function WithMainBar({ tab, children }: Props) {
  const insets = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  // Browsers don't report a phone's keyboard, but the window becomes shorter.
  const isWindowShort = Platform.OS === 'web' && height < 480;
  const isBarVisible = !useIsKeyboardOpen() && !isWindowShort;
  const bottom = isBarVisible ? 0 : insets.bottom;
  return (
    <>
      <SafeAreaInsetsContext.Provider value={{ ...insets, bottom }}>
        {children}
      </SafeAreaInsetsContext.Provider>
      {isBarVisible && <MainBar selected={tab} onOpen={openMainTab} />}
    </>
  );
}
