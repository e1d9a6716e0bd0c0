import { StyleSheet, View } from 'react-native';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { keepOwnColors } from '../theme/keepOwnColors';

type Props = { label: string; isSelected: boolean; onSelect: () => void };

/** A radio button with its label, in a row of its own. */
export function OptionRadioRow({ label, isSelected, onSelect }: Props) {
  const color = isSelected ? colors.blue[600] : colors.grey[600];
  return (
    <OmbrelPressable role="radio" checked={isSelected} onTap={onSelect} style={styles.row}>
      <View style={[styles.ring, { borderColor: color }]}>
        <AnimatedView style={[styles.dot, !isSelected && styles.none]} />
      </View>
      <OmbrelText variant="regular18" color={color} style={styles.label}>
        {label}
      </OmbrelText>
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44, paddingVertical: 8 },
  ring: { ...keepOwnColors, width: 20, height: 20, borderRadius: 10, borderWidth: 2, padding: 3 },
  dot: {
    flex: 1,
    borderRadius: 5,
    backgroundColor: colors.accent,
    transform: [{ scale: 1 }],
    ...transition('transform', 80),
  },
  none: { transform: [{ scale: 0 }] },
  label: { flexShrink: 1 },
});
