import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { PlainView } from '../layout/PlainView';
import { MaybePressable } from '../buttons/MaybePressable';
import { FrostedGlass } from '../images/FrostedGlass';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = {
  text: string;
  /** At most 16 points high and wide. */
  trailing?: ReactNode;
  backgroundColor?: string;
  /** Such as `linear-gradient(to right, #BE86F5, #A497F5)`. */
  gradient?: string;
  /** Blurs the picture behind the tag. `backgroundColor` must then be translucent, such as #FFFFFF4D. */
  isBlurred?: boolean;
  onTap?: () => void;
  textStyle?: StyleProp<TextStyle>;
  /** Overrides the border, padding and corners. */
  style?: StyleProp<ViewStyle>;
};

/** A small rounded label: a tag, a role, "new". */
export function OmbrelTag({
  text,
  trailing,
  backgroundColor,
  gradient,
  isBlurred,
  onTap,
  textStyle,
  style,
}: Props) {
  const fill = { backgroundColor, backgroundImage: gradient };
  return (
    <MaybePressable onTap={onTap} hitSlop={9} style={[styles.tag, !isBlurred && fill, style]}>
      {isBlurred && <FrostedGlass color={backgroundColor} radius={10} />}
      <OmbrelText
        variant="bold16"
        color={colors.grey[100]}
        numberOfLines={1}
        style={[styles.text, textStyle]}
      >
        {text}
      </OmbrelText>
      {trailing !== undefined && <PlainView style={styles.trailing}>{trailing}</PlainView>}
    </MaybePressable>
  );
}

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    gap: 8,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 10,
  },
  text: { flexShrink: 1, textAlign: 'center' },
  trailing: { maxWidth: 16, maxHeight: 16, overflow: 'hidden' },
});
