import { StyleSheet } from 'react-native';
import { MovingView } from '../motion/MovingView';
import { transition } from '../motion/transition';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { colors } from '../theme/colors';
import { keepsColors } from '../theme/keepsColors';

/** Shows whether the row or card around it is chosen. */
export function OmbrelRoundCheck({ checked, size = 24 }: { checked: boolean; size?: number }) {
  const circle = { width: size, height: size, borderRadius: size / 2 };
  return (
    <MovingView style={[styles.circle, circle, checked && styles.checked]}>
      {checked && <OmbrelImageAsset name="assets/images/check.webp" width={size * 0.6} color="#FFFFFF" />}
    </MovingView>
  );
}

const styles = StyleSheet.create({
  circle: {
    ...keepsColors,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
    borderWidth: 1,
    borderColor: colors.blueGrey[400],
    ...transition(['backgroundColor', 'borderColor'], 200),
  },
  checked: { backgroundColor: colors.accent, borderColor: colors.accent },
});
