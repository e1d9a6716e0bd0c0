import type { ReactNode } from 'react';
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { MaybePressable } from '../buttons/MaybePressable';
import { PlainView } from '../layout/PlainView';
import { OmbrelText } from '../text/OmbrelText';

export type OmbrelListTileProps = {
  title: string;
  titleStyle?: StyleProp<TextStyle>;
  /** Two, so that a long name can be told from others that begin like it. */
  titleMaxLines?: number;
  /** Stands right after the title, such as a seal. */
  titleBadge?: ReactNode;
  subtitle?: string;
  subtitleStyle?: StyleProp<TextStyle>;
  subtitleMaxLines?: number;
  /** Goes on after the subtitle in a look of its own. */
  subtitleSuffix?: string;
  subtitleSuffixStyle?: StyleProp<TextStyle>;
  leading?: ReactNode;
  trailing?: ReactNode;
  onTap?: () => void;
  onDoubleTap?: () => void;
  onLongPress?: () => void;
  /** Where rows can be chosen, whether this one is. */
  selected?: boolean;
  /** The least height: a row grows with its texts. */
  height?: number;
  /** Space between the leading view and the texts. */
  leadingGap?: number;
  /** Border, corners and outer space, where they differ. */
  style?: StyleProp<ViewStyle>;
};

/** The row of every list: a picture, one or two lines, and a control at its end. */
export function OmbrelListTile(props: OmbrelListTileProps) {
  const { title, titleStyle, titleMaxLines = 2, titleBadge, leading, trailing, onTap, height, style } = props;
  const { subtitle, subtitleStyle, subtitleMaxLines = 1, subtitleSuffix, subtitleSuffixStyle } = props;
  const { leadingGap = 8, onDoubleTap, onLongPress, selected } = props;
  const taps = { onTap, onDoubleTap, onLongPress };
  return (
    // Fingers use the whole row; keyboard and screen readers find the button in it, and the control at its end.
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
  // As high as the row, so that there is no dead edge between two of them.
  main: { flex: 1, flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', paddingVertical: 4 },
  texts: { flex: 1, gap: 2 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  shrinks: { flexShrink: 1 },
});
