import { useState, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { AnimatedView } from './AnimatedView';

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
    <AnimatedView
      key={`${of}`}
      style={[style, shown.hasChanged && { ...appearing, animationDuration: time }]}
    >
      {children}
    </AnimatedView>
  );
}

const appearing = { animationName: { from: { opacity: 0 } } };
