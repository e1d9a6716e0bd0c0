import { useState, type ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { AnimatedView } from './AnimatedView';

type Props = {
  /** Identifies the content, such as the URL of a picture. */
  contentKey: string | number | boolean;
  duration?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** Fades in the content each time `contentKey` changes. The first content appears without an animation. */
export function FadeOnChange({ contentKey, duration = 300, style, children }: Props) {
  const [shown, setShown] = useState({ contentKey, hasChanged: false });
  if (shown.contentKey !== contentKey) setShown({ contentKey, hasChanged: true });
  return (
    <AnimatedView
      key={`${contentKey}`}
      style={[style, shown.hasChanged && { ...fadeIn, animationDuration: duration }]}
    >
      {children}
    </AnimatedView>
  );
}

const fadeIn = { animationName: { from: { opacity: 0 } } };
