import { useState } from 'react';
import { StyleSheet, Text, View, type TextStyle } from 'react-native';
import { OmbrelText } from '../text/OmbrelText';
import type { HighlightingTextInputProps } from './HighlightingTextInput';
import { OmbrelTextInput } from './OmbrelTextInput';

/** A browser's text field has only one color. So its own text is transparent, and the colored text is shown on top. */
export function HighlightingTextInput({ pieces, style, ...rest }: HighlightingTextInputProps) {
  const [scrollTop, setScrollTop] = useState(0);
  const hasHighlights = pieces.some(({ color }) => color);
  const onScroll = ({ currentTarget }: { currentTarget: { scrollTop: number } }) =>
    setScrollTop(currentTarget.scrollTop);
  return (
    <View>
      <OmbrelTextInput
        {...rest}
        {...({ onScroll } as object)}
        style={[style, hasHighlights && styles.transparentText]}
      />
      {hasHighlights && (
        <View aria-hidden style={styles.highlights}>
          <OmbrelText variant="regular16" style={[style, styles.text, { top: -scrollTop }]}>
            {pieces.map(({ text, color }, i) => (
              <Text key={i} style={color !== undefined && { color }}>
                {text}
              </Text>
            ))}
          </OmbrelText>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  transparentText: { color: 'transparent' },
  highlights: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  text: { maxHeight: undefined, whiteSpace: 'pre-wrap' } as TextStyle,
});
