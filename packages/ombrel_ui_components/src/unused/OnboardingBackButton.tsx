import { StyleSheet } from 'react-native';
import { AnimatedView } from '../motion/AnimatedView';
import { transition } from '../motion/transition';
import { OmbrelImageButton } from '../buttons/OmbrelImageButton';
import { useUiTexts } from '../OmbrelUiProvider';

/** Hidden if there is no previous step, but still takes up its space. */
export function OnboardingBackButton({ canGoBack, onBack }: { canGoBack: boolean; onBack: () => void }) {
  const { backLabel } = useUiTexts();
  return (
    <AnimatedView style={[styles.button, !canGoBack && styles.hidden]} aria-hidden={!canGoBack}>
      <OmbrelImageButton
        label={backLabel}
        asset="assets/images/back_arrow.webp"
        onTap={canGoBack ? onBack : undefined}
      />
    </AnimatedView>
  );
}

const styles = StyleSheet.create({
  button: { opacity: 1, ...transition('opacity', 150) },
  hidden: { opacity: 0 },
});
