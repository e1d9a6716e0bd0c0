import { StyleSheet } from 'react-native';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { OmbrelImageAsset } from '../assets/OmbrelImageAsset';
import { colors } from '../theme/colors';
import { keepOwnColors } from '../theme/keepOwnColors';

/** Shows whether the row or card around it is selected. */
export function OmbrelRoundCheck({ checked }: { checked: boolean }) {
  return (
    <AnimatedView style={[styles.circle, checked && styles.checked]}>
      {checked && <OmbrelImageAsset name="assets/images/check.webp" width={14.4} color="#FFFFFF" />}
    </AnimatedView>
  );
}

const styles = StyleSheet.create({
  circle: {
    ...keepOwnColors,
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
    borderWidth: 1,
    borderColor: colors.blueGrey[400],
    ...transition(['backgroundColor', 'borderColor'], 200),
  },
  checked: { backgroundColor: colors.accent, borderColor: colors.accent },
});
