import { useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { clipping } from '../layout/clipping';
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
  fills?: boolean;
};

/** A text post: white text on a gradient. */
export function TextPostCard({ color, header, fills = false, ...rest }: Props) {
  const { text } = rest;
  const { width } = useWindowDimensions();
  return (
    // Handles double taps around the text as well.
    <MaybePressable
      role="none"
      onDoubleTap={rest.onDoubleTap}
      pressedStyle={null}
      style={[styles.card, textPostGradient(color), fills && styles.fills]}
    >
      {header}
      <PlainView style={[styles.area, fills && styles.fills]}>
        <CutText key={`${width} ${text}`} {...rest} />
      </PlainView>
    </MaybePressable>
  );
}

const BUTTON_HEIGHT = 40;

/** Shows as many whole lines as fit, with a button below them if the text is cut off. */
function CutText({ text, onExpand, onDoubleTap }: Omit<Props, 'color' | 'header' | 'fills'>) {
  const { lineHeight } = useOmbrelTheme().textStyles.light16;
  const { seeMoreLower } = useUiTexts();
  const [room, setRoom] = useState(Infinity);
  const [needed, setNeeded] = useState<number>();
  const isCut = needed !== undefined && needed > room + 1;
  const lines = Math.floor((room - (onExpand ? BUTTON_HEIGHT : 0)) / lineHeight);
  return (
    <>
      <View style={styles.room} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)} />
      {/* Keeps the height of the whole text. Otherwise the card would shrink with each line that is cut off. */}
      <View
        style={[styles.text, isCut && { height: needed }]}
        onLayout={({ nativeEvent }) => setNeeded(nativeEvent.layout.height)}
      >
        <OmbrelText
          variant="light16"
          color={colors.grey[100]}
          numberOfLines={isCut && lines > 0 ? lines : undefined}
          style={strongTextShadow}
        >
          {text}
        </OmbrelText>
      </View>
      <OmbrelPressable
        pointerOnly
        onTap={isCut ? onExpand : undefined}
        onDoubleTap={onDoubleTap}
        pressedStyle={null}
        style={StyleSheet.absoluteFill}
      />
      {isCut && onExpand && (
        <PlainView style={[styles.button, iconShadow]}>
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
  fills: { flexGrow: 1 },
  area: { flexShrink: 1, ...clipping },
  room: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  text: { flexShrink: 0 },
  button: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    height: BUTTON_HEIGHT,
    justifyContent: 'flex-end',
  },
});
