import { StyleSheet } from 'react-native';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { colors } from '../theme/colors';
import { keepOwnColors } from '../theme/keepOwnColors';

type Props = {
  label: string;
  value: boolean;
  onChanged: (value: boolean) => void;
  activeColor?: string;
  busy?: boolean;
};

export function OmbrelSwitch({ label, value, onChanged, activeColor = colors.accent, busy }: Props) {
  return (
    <OmbrelPressable
      role="switch"
      label={label}
      checked={value}
      busy={busy}
      hitSlop={7}
      onTap={() => onChanged(!value)}
    >
      <AnimatedView style={[styles.track, value && { backgroundColor: activeColor }, busy && styles.busy]}>
        <AnimatedView style={[styles.thumb, value && styles.on]} />
      </AnimatedView>
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  track: {
    ...keepOwnColors,
    width: 50,
    height: 30,
    padding: 2,
    borderRadius: 15,
    backgroundColor: colors.grey[400],
    ...transition(['backgroundColor', 'opacity'], 200),
  },
  busy: { opacity: 0.4 },
  thumb: {
    width: 26,
    height: 26,
    borderRadius: 13,
    backgroundColor: colors.grey[100],
    boxShadow: '0px 2px 4px 0px #00000033',
    transform: [{ translateX: 0 }],
    ...transition('transform', 200),
  },
  on: { transform: [{ translateX: 20 }] },
});
