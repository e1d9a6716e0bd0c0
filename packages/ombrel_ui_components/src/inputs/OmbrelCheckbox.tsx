import { StyleSheet } from 'react-native';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { keepOwnColors } from '../theme/keepOwnColors';

type Props = {
  checked: boolean;
  label: string;
  /** Draws attention to a checkbox that the user has overlooked. */
  highlighted?: boolean;
  onChanged: (checked: boolean) => void;
};

export function OmbrelCheckbox({ checked, label, highlighted = false, onChanged }: Props) {
  const color = highlighted ? '#FF4D4F' : '#1890FF';
  return (
    <OmbrelPressable
      role="checkbox"
      checked={checked}
      label={label}
      hitSlop={12}
      onTap={() => onChanged(!checked)}
    >
      <AnimatedView
        style={[
          styles.box,
          { borderColor: color, transform: [{ scale: highlighted ? 1.2 : 1 }] },
          checked && { backgroundColor: color },
        ]}
      >
        {checked && <OmbrelImageAsset name="assets/images/check.webp" width={14} color="#FFFFFF" />}
      </AnimatedView>
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  box: {
    ...keepOwnColors,
    width: 20,
    height: 20,
    borderWidth: 2,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
    ...transition('transform', 300),
  },
});
