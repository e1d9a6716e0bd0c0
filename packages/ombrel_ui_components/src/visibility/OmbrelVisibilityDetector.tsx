import { useEffect, useEffectEvent, useRef, type ComponentRef, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useIsInFront } from '../bars/pageNavigation';
import { watchVisibility } from './watchVisibility';

type Props = {
  /** The share of the area that has to show, above 0 and up to 1. */
  threshold: number;
  onVisible?: () => void;
  onHidden?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Tells once when enough of its content has come onto the screen, and once when it has gone. */
export function OmbrelVisibilityDetector({ threshold, onVisible, onHidden, style, children }: Props) {
  const view = useRef<ComponentRef<typeof View>>(null);
  const wasVisible = useRef(false);
  const isInFront = useIsInFront();
  const tell = useEffectEvent((fraction: number) => {
    const isVisible = fraction >= threshold;
    if (isVisible === wasVisible.current) return;
    wasVisible.current = isVisible;
    if (isVisible) onVisible?.();
    else onHidden?.();
  });
  useEffect(() => {
    if (isInFront) return watchVisibility(view.current!, threshold, (fraction) => tell(fraction));
    tell(0);
    return undefined;
  }, [isInFront, threshold]);
  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}
