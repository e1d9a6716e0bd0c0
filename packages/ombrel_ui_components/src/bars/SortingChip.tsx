import { StyleSheet } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import type { PostOverlayTheme } from '../posts/postShapes';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = { label: string; overlay: PostOverlayTheme; onTap: () => void };

/** Shows how a feed is sorted. A tap lets the user change that. */
export function SortingChip({ label, overlay, onTap }: Props) {
  const isLight = overlay === 'light';
  return (
    <OmbrelPressable onTap={onTap} hitSlop={6} style={[styles.chip, isLight ? styles.light : styles.dark]}>
      <OmbrelImageAsset name="assets/images/fire_icon.webp" width={16} />
      <OmbrelText
        variant="semiBold12"
        color={isLight ? colors.grey[100] : colors.blueGrey[800]}
        numberOfLines={1}
        style={styles.label}
      >
        {label}
      </OmbrelText>
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 100,
  },
  light: { backgroundColor: '#00000066' },
  dark: { backgroundColor: colors.blueGrey[300] },
  label: { flexShrink: 1 },
});
