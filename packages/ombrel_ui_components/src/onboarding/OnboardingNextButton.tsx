import { StyleSheet } from 'react-native';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { OmbrelLoader } from '../signs/OmbrelLoader';
import { OmbrelPressable } from '../buttons/OmbrelPressable';
import { OmbrelText } from '../text/OmbrelText';
import { useUiTexts } from '../OmbrelUiProvider';
import { colors } from '../theme/colors';

type Props = { enabled: boolean; loading: boolean; onNext: () => void };

/** The "Next" button, which shows a loader while the step is being sent. */
export function OnboardingNextButton({ enabled, loading, onNext }: Props) {
  const { next } = useUiTexts();
  return (
    <OmbrelPressable
      label={next}
      busy={loading}
      onTap={enabled && !loading ? onNext : undefined}
      style={[styles.pill, !enabled && styles.disabled]}
    >
      <AnimatedView style={[styles.layer, loading && styles.hidden]}>
        <OmbrelText variant="semiBold15" color="#FFFFFF">
          {next}
        </OmbrelText>
      </AnimatedView>
      <AnimatedView style={[StyleSheet.absoluteFill, styles.layer, !loading && styles.hidden]}>
        {loading && <OmbrelLoader color="#FFFFFF" size={20} />}
      </AnimatedView>
    </OmbrelPressable>
  );
}

const styles = StyleSheet.create({
  pill: { height: 50, borderRadius: 25, backgroundColor: colors.accent, justifyContent: 'center' },
  disabled: { opacity: 0.5 },
  layer: {
    alignItems: 'center',
    justifyContent: 'center',
    opacity: 1,
    ...transition('opacity', 300),
  },
  hidden: { opacity: 0 },
});
