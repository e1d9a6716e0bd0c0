import { StyleSheet } from 'react-native';
import type { ImageName } from '../assets/images';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

type Props = {
  label: string;
  icon?: ImageName;
  isSelected: boolean;
  /** Makes the chip a checkbox with a border, for options of which several can be selected. */
  isCheckbox?: boolean;
  onTap: () => void;
};

/** One of several options. If only one can be selected, their container needs the role `radiogroup`. */
export function OmbrelChip({ label, icon, isSelected, isCheckbox = false, onTap }: Props) {
  return (
    <OmbrelPressable
      role={isCheckbox ? 'checkbox' : 'radio'}
      checked={isSelected}
      onTap={onTap}
      style={
        isCheckbox ? [styles.pill, isSelected && styles.ticked] : [styles.chip, isSelected && styles.selected]
      }
    >
      {icon && <OmbrelImageAsset name={icon} width={13} height={16} />}
      <OmbrelText variant={isCheckbox ? 'regular16' : 'regular18'} style={styles.label}>
        {label}
      </OmbrelText>
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  chip: { flexDirection: 'row', alignItems: 'center', gap: 4, padding: 12, borderRadius: 12 },
  selected: { backgroundColor: `${colors.accent}4D` },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.grey[400],
    backgroundColor: colors.grey[100],
  },
  ticked: { borderColor: colors.accent, backgroundColor: colors.blue[200] },
  label: { flexShrink: 1 },
});
