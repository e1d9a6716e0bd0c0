import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { MaybePressable } from '../buttons/MaybePressable';
import { PlainView } from '../layout/PlainView';
import { OmbrelText } from '../text/OmbrelText';

export type OmbrelListTileProps = {
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Two by default, so that long names with the same beginning can be distinguished. */
  titleMaxLines?: number;
  /** Shown right after the title, such as the verified seal. */
  titleBadge?: ReactNode;
  subtitle?: string;
  subtitleStyle?: StyleProp<TextStyle>;
  subtitleMaxLines?: number;
  /** Shown after the subtitle, in a style of its own. */
  subtitleSuffix?: string;
  subtitleSuffixStyle?: StyleProp<TextStyle>;
  leading?: ReactNode;
  trailing?: ReactNode;
  onTap?: () => void;
  onDoubleTap?: () => void;
  onLongPress?: () => void;
  /** Whether this row is selected, if rows can be selected. */
  selected?: boolean;
  /** Minimum height. The row grows with its texts. */
  height?: number;
  /** Space between the leading view and the texts. */
  leadingGap?: number;
  /** Overrides the border, corners and outer spacing. */
  style?: StyleProp<ViewStyle>;
};

/** The row for all lists: a picture, one or two lines of text, and a control at the end. */
export function OmbrelListTile(props: OmbrelListTileProps) {
  const { title, titleStyle, titleMaxLines = 2, titleBadge, leading, trailing, onTap, height, style } = props;
  const { subtitle, subtitleStyle, subtitleMaxLines = 1, subtitleSuffix, subtitleSuffixStyle } = props;
  const { leadingGap = 8, onDoubleTap, onLongPress, selected } = props;
  const taps = { onTap, onDoubleTap, onLongPress };
  return (
    // Taps work on the whole row. The keyboard and screen readers reach the button inside and the control at the end.
    <MaybePressable role="none" {...taps} style={[styles.row, { minHeight: height }, style]}>
      <MaybePressable {...taps} selected={selected} style={styles.main}>
        {leading}
        <PlainView style={[styles.texts, leading !== undefined && { marginLeft: leadingGap }]}>
          <PlainView style={styles.title}>
            <OmbrelText variant="medium16" numberOfLines={titleMaxLines} style={[styles.shrinks, titleStyle]}>
              {title}
            </OmbrelText>
            {titleBadge}
          </PlainView>
          {subtitle !== undefined && (
            <OmbrelText variant="light16" numberOfLines={subtitleMaxLines} style={subtitleStyle}>
              {subtitle}
              {subtitleSuffix !== undefined && (
                <OmbrelText variant="light16" style={[subtitleStyle, subtitleSuffixStyle]}>
                  {subtitleSuffix}
                </OmbrelText>
              )}
            </OmbrelText>
          )}
        </PlainView>
      </MaybePressable>
      {trailing}
    </MaybePressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, borderRadius: 8 },
  // As high as the row, so that taps between two rows aren't lost.
  main: { flex: 1, flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', paddingVertical: 4 },
  texts: { flex: 1, gap: 2 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  shrinks: { flexShrink: 1 },
});
