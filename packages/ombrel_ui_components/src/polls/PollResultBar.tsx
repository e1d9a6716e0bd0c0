import { StyleSheet, View } from 'react-native';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { OmbrelText } from '../text/OmbrelText';
import { colors } from '../theme/colors';
import { softTextShadow } from '../theme/textShadows';

/** A bar that rises from the bottom, with the percentage on top. `share` is from 0 to 1. */
export function PollResultBar({ share }: { share: number }) {
  const backgroundColor = share > 0.5 ? colors.grey[100] : colors.accent;
  return (
    <View style={styles.column}>
      <View style={{ flexGrow: 1 - share }} />
      <OmbrelText variant="bold22" color={colors.grey[100]} style={softTextShadow}>
        {`${Math.round(share * 100)}%`}
      </OmbrelText>
      <AnimatedView style={[styles.bar, growAnimation, { flexGrow: share, backgroundColor }]} />
    </View>
  );
}

const growAnimation = {
  animationName: { from: { flexGrow: 0 } },
  animationDuration: 500,
  ...transition('flexGrow', 500),
} as const;

const styles = StyleSheet.create({
  column: { flex: 1, alignItems: 'center', justifyContent: 'flex-end', gap: 10 },
  bar: { width: 12, borderTopLeftRadius: 12, borderTopRightRadius: 12 },
});
