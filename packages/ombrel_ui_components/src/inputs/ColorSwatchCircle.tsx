import { StyleSheet } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { colors } from '../theme/colors';

type Props = {
  /** The color's name, for screen readers. */
  label: string;
  color: string;
  isSelected: boolean;
  onSelect: () => void;
};

/** One of several colors to choose from. `transparent` is shown as an empty ring. */
export function ColorSwatchCircle({ label, color, isSelected, onSelect }: Props) {
  const isNone = color === 'transparent';
  return (
    <OmbrelPressable
      role="radio"
      label={label}
      checked={isSelected}
      onTap={onSelect}
      style={[styles.circle, { backgroundColor: color }, isNone && styles.none]}
    >
      {isSelected && (
        <OmbrelImageAsset name="assets/images/done.webp" color={isNone ? colors.blueGrey[700] : undefined} />
      )}
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  circle: { width: 64, height: 64, borderRadius: 32, alignItems: 'center', justifyContent: 'center' },
  none: { borderWidth: 1, borderColor: colors.blueGrey[600] },
});
