import { StyleSheet } from 'react-native';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';

type Props = {
  /** Its name, for screen readers. */
  label: string;
  color: string;
  isSelected: boolean;
  onSelect: () => void;
};

export function ColorSwatchCircle({ label, color, isSelected, onSelect }: Props) {
  return (
    <OmbrelPressable
      role="radio"
      label={label}
      checked={isSelected}
      onTap={onSelect}
      style={[styles.circle, { backgroundColor: color }]}
    >
      {isSelected && <OmbrelImageAsset name="assets/images/done.webp" />}
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  circle: { width: 64, height: 64, borderRadius: 32, alignItems: 'center', justifyContent: 'center' },
});
