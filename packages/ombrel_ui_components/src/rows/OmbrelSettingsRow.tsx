import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ImageName } from '../assets/images';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { MaybePressable } from '../buttons/MaybePressable';
import { OmbrelText } from '../text/OmbrelText';

type Props = {
  title: string;
  icon?: ImageName;
  emoji?: string;
  /** Such as a count. */
  trailing?: ReactNode;
  /** Makes the row look disabled if the user isn't allowed to open it. A tap can still explain why. */
  isDimmed?: boolean;
  onTap?: () => void;
};

/** A row that opens a page of the settings. */
export function OmbrelSettingsRow({ title, icon, emoji, trailing, isDimmed, onTap }: Props) {
  return (
    <MaybePressable onTap={onTap} style={[styles.row, (isDimmed || !onTap) && styles.dimmed]}>
      {icon && <OmbrelImageAsset name={icon} width={18} style={styles.icon} />}
      {emoji !== undefined && (
        <OmbrelText variant="regular18" style={styles.icon}>
          {emoji}
        </OmbrelText>
      )}
      <View style={styles.title}>
        <OmbrelText variant="regular18" style={styles.shrinks}>
          {title}
        </OmbrelText>
        {trailing}
      </View>
      <OmbrelImageAsset name="assets/images/arrow_right.webp" width={20} height={20} />
    </MaybePressable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 24,
    paddingVertical: 12,
  },
  dimmed: { opacity: 0.5 },
  icon: { width: 26, textAlign: 'center' },
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  shrinks: { flexShrink: 1 },
});
