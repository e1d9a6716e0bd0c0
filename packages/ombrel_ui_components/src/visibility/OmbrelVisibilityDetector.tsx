import { useEffect, useEffectEvent, useRef, type ComponentRef, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useIsPageFocused } from './useIsPageFocused';
import { watchVisibility } from './watchVisibility';

type Props = {
  /** The fraction of its area that must be on the screen, from 0 to 1. */
  threshold: number;
  onVisible?: () => void;
  onHidden?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** Name for screen readers, which then treat the content as one article. */
  label?: string;
  children?: ReactNode;
};

/**
 * Calls `onVisible` when enough of its content is on the screen, and `onHidden` when that ends or another page covers
 * it. Initially it counts as hidden.
 */
export function OmbrelVisibilityDetector({
  threshold,
  onVisible,
  onHidden,
  style,
  testID,
  label,
  children,
}: Props) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const wasVisible = useRef(false);
  const isInFront = useIsPageFocused();
  const reportVisibility = useEffectEvent((isVisible: boolean) => {
    if (isVisible === wasVisible.current) return;
    wasVisible.current = isVisible;
    if (isVisible) onVisible?.();
    else onHidden?.();
  });
  // Measurements are rounded, so 99% counts as fully visible.
  const minVisibleFraction = Math.min(threshold, 0.99);
  useEffect(() => {
    if (isInFront)
      return watchVisibility(view.current!, minVisibleFraction, (isVisible) => reportVisibility(isVisible));
    reportVisibility(false);
    return undefined;
  }, [isInFront, minVisibleFraction]);
  return (
    <View ref={view} testID={testID} {...(label && { role: 'article', 'aria-label': label })} style={style}>
      {children}
    </View>
  );
}
