import { StyleSheet, View } from 'react-native';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { colors } from '../theme/colors';

/** One dot for each page. `page` is undefined while a swipe is between two of them. */
export function OmbrelPageDots({ count, page }: { count: number; page: number | undefined }) {
  return (
    <View style={styles.row}>
      {Array.from({ length: count }, (_, index) => (
        <PageIndicatorDot key={index} active={index === page} />
      ))}
    </View>
  );
}

function PageIndicatorDot({ active }: { active: boolean }) {
  return <AnimatedView style={[styles.dot, active && styles.active]} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 5, height: 6 },
  dot: {
    width: 6,
    height: 6,
    borderRadius: 20,
    backgroundColor: `${colors.accent}4D`,
    ...transition(['width', 'backgroundColor'], 150),
  },
  active: { width: 24, backgroundColor: colors.accent },
});
