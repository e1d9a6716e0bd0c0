import { useState, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { MovingView } from './MovingView';

type Props = {
  /** Identifies the content. */
  of: string | number | boolean;
  time?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Fades in the content each time `of` changes. The first content appears without an animation. */
export function FadeOnChange({ of, time = 300, style, children }: Props) {
  const [shown, setShown] = useState({ of, hasChanged: false });
  if (shown.of !== of) setShown({ of, hasChanged: true });
  return (
    <MovingView key={`${of}`} style={[style, shown.hasChanged && { ...appearing, animationDuration: time }]}>
      {children}
    </MovingView>
  );
}

const appearing = { animationName: { from: { opacity: 0 } } };
