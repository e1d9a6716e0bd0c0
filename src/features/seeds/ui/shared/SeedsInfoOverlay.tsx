import { ScrollView, StyleSheet } from 'react-native';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { FullScreen } from 'ombrel_ui_components/src/full_screen/FullScreenLayer';
import { BlurredOverlay } from 'ombrel_ui_components/src/layout/BlurredOverlay';
import { OmbrelInfoPanel } from 'ombrel_ui_components/src/notices/OmbrelInfoPanel';
import { useStrings } from '../../../../localization/strings';

/** Explains what seeds are, in a card above the whole page. */
export function SeedsInfoOverlay({ onClose }: { onClose: () => void }) {
  const { whatAreSeedsTitle, seedsExplanation, acknowledgeOkay } = useStrings();
  return (
    <FullScreen onLeave={onClose}>
      <BlurredOverlay onClose={onClose}>
        <ScrollView style={styles.scrollView} contentContainerStyle={styles.content}>
          <OmbrelInfoPanel
            title={whatAreSeedsTitle}
            description={seedsExplanation}
            isCard
            style={styles.card}
          >
            <OmbrelButton title={acknowledgeOkay} onTap={onClose} />
          </OmbrelInfoPanel>
        </ScrollView>
      </BlurredOverlay>
    </FullScreen>
  );
}

const styles = StyleSheet.create({
  // Lets a tap next to the card through, so that it closes the overlay.
  scrollView: { pointerEvents: 'box-none' },
  content: { flexGrow: 1, justifyContent: 'center', padding: 20, pointerEvents: 'box-none' },
  card: { width: '100%', maxWidth: 480, alignSelf: 'center' },
});
