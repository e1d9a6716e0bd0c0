import { useEffect, useEffectEvent, useRef, type ComponentRef, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useIsInFront } from './useIsInFront';
import { watchVisibility } from './watchVisibility';

type Props = {
  /** The part of its area that has to be on the screen, from 0 to 1. */
  threshold: number;
  onVisible?: () => void;
  onHidden?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** What screen readers call it, as one whole thing among others. */
  label?: string;
  children?: ReactNode;
};

/**
 * Tells when enough of its content comes on the screen, and when it leaves or another page comes before it. At first it
 * counts as hidden.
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
  const isInFront = useIsInFront();
  const tell = useEffectEvent((isVisible: boolean) => {
    if (isVisible === wasVisible.current) return;
    wasVisible.current = isVisible;
    if (isVisible) onVisible?.();
    else onHidden?.();
  });
  // What is shown but for a hair's breadth is shown whole.
  const needed = Math.min(threshold, 0.99);
  useEffect(() => {
    if (isInFront) return watchVisibility(view.current!, needed, (isVisible) => tell(isVisible));
    tell(false);
    return undefined;
  }, [isInFront, needed]);
  return (
    <View ref={view} testID={testID} {...(label && { role: 'article', 'aria-label': label })} style={style}>
      {children}
    </View>
  );
}
