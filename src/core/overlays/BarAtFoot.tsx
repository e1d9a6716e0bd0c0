import { useEffect, useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { useIsInFront } from 'ombrel_ui_components/src/visibility/useIsInFront';
import { ObservableStore } from '../state/ObservableStore';

/** How high the bar at the foot of the page in front is; 0 for a page without one. Notices there stay above it. */
export const barAtFoot = new ObservableStore(0);

/** Stands around the bar of a page. */
export function BarAtFoot({ children }: { children: ReactNode }) {
  const isInFront = useIsInFront();
  const [height, setHeight] = useState(0);
  useEffect(() => {
    if (!isInFront) return () => {};
    barAtFoot.publish(height);
    return () => {
      // The next page may have told its own by then.
      if (barAtFoot.value === height) barAtFoot.publish(0);
    };
  }, [isInFront, height]);
  return <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>{children}</View>;
}
