import { useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { clipping, clippingMargin } from '../layout/clipping';
import { PlainView } from '../layout/PlainView';
import { MaybePressable } from '../buttons/MaybePressable';
import { OmbrelIconButton } from '../buttons/OmbrelIconButton';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { useOmbrelTheme, useUiTexts } from '../OmbrelUiProvider';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { iconShadow, strongTextShadow } from '../theme/textShadows';
import type { TextPostColor } from './postShapes';
import { textPostGradient } from './textPostGradient';

type Props = {
  text: string;
  color: TextPostColor;
  /** Such as the `PostHeader`. */
  header?: ReactNode;
  /** Called to show the whole text. Its button appears only if the text doesn't fit. */
  onExpand?: () => void;
  onDoubleTap?: () => void;
  /** Fills the available height. Otherwise the card is as high as its text, up to that height. */
  fillsHeight?: boolean;
};

/** A text post: white text on a gradient. */
export function TextPostCard({ color, header, fillsHeight = false, ...rest }: Props) {
  const { text } = rest;
  const { width } = useWindowDimensions();
  return (
    // Handles double taps around the text as well.
    <MaybePressable
      role="none"
      onDoubleTap={rest.onDoubleTap}
      pressedStyle={null}
      style={[styles.card, textPostGradient(color), fillsHeight && styles.fillsHeight]}
    >
      {header}
      <PlainView style={[styles.area, fillsHeight && styles.fillsHeight]}>
        <TruncatedText key={`${width} ${text}`} {...rest} />
      </PlainView>
    </MaybePressable>
  );
}

const BUTTON_HEIGHT = 40;

/** Shows as many whole lines as fit, with a button below them if the text is cut off. */
function TruncatedText({ text, onExpand, onDoubleTap }: Omit<Props, 'color' | 'header' | 'fillsHeight'>) {
  const { lineHeight } = useOmbrelTheme().textStyles.light16;
  const { seeMoreLower } = useUiTexts();
  const [availableHeight, setAvailableHeight] = useState(Infinity);
  const [textHeight, setTextHeight] = useState<number>();
  const isTruncated = textHeight !== undefined && textHeight > availableHeight + 1;
  // In a low window, the button is beside the text instead of below it.
  const isLow = availableHeight < BUTTON_HEIGHT + 2 * lineHeight;
  const textSpace = availableHeight - (onExpand && !isLow ? BUTTON_HEIGHT : 0);
  const lines = Math.max(1, Math.floor(textSpace / lineHeight));
  const hidden = isTruncated && availableHeight < lineHeight - clippingMargin && styles.hidden;
  return (
    <>
      <View
        style={styles.availableSpace}
        onLayout={({ nativeEvent }) => setAvailableHeight(nativeEvent.layout.height)}
      />
      {/* Keeps the height of the whole text. Otherwise the card would shrink with each line that is cut off. */}
      <View
        style={[
          styles.text,
          isTruncated && { height: textHeight },
          isTruncated && onExpand && isLow && styles.besideButton,
          hidden,
        ]}
        onLayout={({ nativeEvent }) => setTextHeight(nativeEvent.layout.height)}
      >
        <OmbrelText
          variant="light16"
          color={colors.grey[100]}
          numberOfLines={isTruncated ? lines : undefined}
          style={strongTextShadow}
        >
          {text}
        </OmbrelText>
      </View>
      <OmbrelPressable
        pointerOnly
        onTap={isTruncated ? onExpand : undefined}
        onDoubleTap={onDoubleTap}
        pressedStyle={null}
        style={StyleSheet.absoluteFill}
      />
      {isTruncated && onExpand && (
        <PlainView style={[styles.button, iconShadow, hidden]}>
          <OmbrelIconButton
            label={seeMoreLower}
            style="minimal"
            asset="assets/images/expand.webp"
            iconColor="#FFFFFFB3"
            onTap={onExpand}
          />
        </PlainView>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  card: { flexShrink: 1, padding: 20, paddingTop: 16, gap: 18, borderRadius: 24 },
  fillsHeight: { flexGrow: 1 },
  area: { flexShrink: 1, ...clipping },
  availableSpace: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  text: { flexShrink: 0 },
  besideButton: { paddingRight: 48 },
  // In a very low window, not even one line fits. Part of it would be visible at the card's edge.
  hidden: { opacity: 0 },
  button: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    height: BUTTON_HEIGHT,
    justifyContent: 'flex-end',
  },
});
