import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import type { AnimatedViewStyle } from '../motion/AnimatedViewStyle';
import { AnimatedView } from '../motion/AnimatedView';
import { usePrefersReducedMotion } from '../motion/usePrefersReducedMotion';
import type { TextVariant } from '../theme/textStyles';
import { OmbrelText } from './OmbrelText';

type Props = { text: string; variant: TextVariant };

const POINTS_PER_SECOND = 30;

/** A line that scrolls back and forth if it is too long. With reduced motion, it ends in an ellipsis instead. */
export function ScrollingText({ text, variant }: Props) {
  // With the text as `key`, a new text starts from its beginning.
  if (!usePrefersReducedMotion()) return <Line key={text} text={text} variant={variant} />;
  return (
    <OmbrelText variant={variant} numberOfLines={1}>
      {text}
    </OmbrelText>
  );
}

function Line({ text, variant }: Props) {
  const [availableWidth, setAvailableWidth] = useState(0);
  const [textWidth, setTextWidth] = useState(0);
  const hiddenWidth = availableWidth > 0 ? Math.ceil(textWidth - availableWidth) : 0;
  // The scroll view's only purpose is to let the line have its full length.
  return (
    <ScrollView
      horizontal
      scrollEnabled={false}
      showsHorizontalScrollIndicator={false}
      onLayout={({ nativeEvent }) => setAvailableWidth(nativeEvent.layout.width)}
      onContentSizeChange={setTextWidth}
      style={styles.line}
      // Without this, browsers make the scroll view a tab stop.
      tabIndex={-1}
    >
      <AnimatedView style={hiddenWidth > 1 && scrollBackAndForth(hiddenWidth)}>
        <OmbrelText variant={variant} numberOfLines={1}>
          {text}
        </OmbrelText>
      </AnimatedView>
    </ScrollView>
  );
}

/** Pauses at both ends. */
function scrollBackAndForth(distance: number): AnimatedViewStyle {
  const start = { transform: [{ translateX: 0 }] };
  const end = { transform: [{ translateX: -distance }] };
  return {
    animationName: { '0%': start, '20%': start, '80%': end, '100%': end },
    animationDuration: 2000 + (distance / POINTS_PER_SECOND) * 1000,
    animationIterationCount: 'infinite',
    animationDirection: 'alternate',
  };
}

const styles = StyleSheet.create({ line: { flexGrow: 0, flexShrink: 1 } });
