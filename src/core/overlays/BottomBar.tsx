import { useEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { useIsPageFocused } from 'ombrel_ui_components/src/visibility/useIsPageFocused';
import { ObservableStore } from '../state/ObservableStore';

/** The height of the front page's bottom bar; 0 without one. Notices at the bottom are shown above it. */
export const bottomBarHeight = new ObservableStore(0);

/** Wraps the bottom bar of a page. */
export function BottomBar({ children }: { children: ReactNode }) {
  const isInFront = useIsPageFocused();
  const [height, setHeight] = useState(0);
  useEffect(() => {
    if (!isInFront) return () => {};
    bottomBarHeight.publish(height);
    return () => {
      // The next page may have published its own height already.
      if (bottomBarHeight.value === height) bottomBarHeight.publish(0);
    };
  }, [isInFront, height]);
  return <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>{children}</View>;
}
