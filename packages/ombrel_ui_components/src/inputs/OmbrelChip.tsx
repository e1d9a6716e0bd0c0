import { StyleSheet } from 'react-native';
import type { ImageName } from '../assets/images';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { OmbrelText } from '../text/OmbrelText';

type Props = { label: string; icon?: ImageName; isSelected: boolean; onTap: () => void };

/** One of several that stand together; give their box the role of a radio group. */
export function OmbrelChip({ label, icon, isSelected, onTap }: Props) {
  return (
    <OmbrelPressable
      role="radio"
      checked={isSelected}
      onTap={onTap}
      style={[styles.chip, isSelected && styles.selected]}
    >
      {icon && <OmbrelImageAsset name={icon} width={13} height={16} />}
      <OmbrelText variant="regular18" style={styles.label}>
        {label}
      </OmbrelText>
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  chip: { flexDirection: 'row', alignItems: 'center', gap: 4, padding: 12, borderRadius: 12 },
  selected: { backgroundColor: '#007BFF4D' },
  label: { flexShrink: 1 },
});
