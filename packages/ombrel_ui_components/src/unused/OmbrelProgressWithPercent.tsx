import { StyleSheet, View } from 'react-native';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';

/** The progress of an upload, from 0 to 1, for use on top of the uploaded picture. */
export function OmbrelProgressWithPercent({
  value,
  color = colors.accent,
}: {
  value: number;
  color?: string;
}) {
  const percent = Math.round(Math.min(1, Math.max(0, value)) * 100);
  return (
    <View
      role="progressbar"
      aria-valuenow={percent}
      aria-valuemin={0}
      aria-valuemax={100}
      style={styles.column}
    >
      <OmbrelText variant="medium16" color="#FFFFFF" style={styles.text}>
        {percent}%
      </OmbrelText>
      <AnimatedView style={[styles.bar, { width: `${percent}%`, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignSelf: 'stretch', alignItems: 'flex-end', gap: 10 },
  text: { textShadowColor: '#00000064', textShadowRadius: 50, paddingHorizontal: 12 },
  bar: {
    alignSelf: 'flex-start',
    height: 12,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    ...transition('width', 200),
  },
});
