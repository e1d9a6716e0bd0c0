import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OmbrelButton } from 'ombrel_ui_components/src/buttons/OmbrelButton';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openPage } from '../../../../core/navigation/navigation';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import { OnboardingCoordinator } from '../../domain/OnboardingCoordinator';

/** The last step, which is optional. */
export function ConnectRobloxPage() {
  const texts = useStrings();
  const { top, bottom } = useSafeAreaInsets();
  const pictureHeight = Math.min(194, useWindowDimensions().height / 4);
  const finish = () => void locate(OnboardingCoordinator).completeStep('linkRobloxUsername');
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingTop: top + 24, paddingBottom: bottom + 24 }]}>
      <OmbrelImageAsset
        name="assets/images/roblox_title.webp"
        height={pictureHeight}
        style={styles.picture}
      />
      <OmbrelText variant="bold22" role="heading" style={centeredText}>
        {texts.connectRobloxQuestion}
      </OmbrelText>
      <OmbrelText variant="regular16" color={colors.grey[700]} style={styles.hint}>
        {texts.robloxRewardsHint}
      </OmbrelText>
      <OmbrelButton
        title={texts.connect}
        backgroundColor="#F82667"
        wide
        // The onboarding ends when that page closes, whatever the user does there.
        onTap={() => void openPage('RobloxUsername').then(finish)}
      />
      <OmbrelButton
        title={texts.skip}
        backgroundColor={colors.grey[300]}
        contentColor={colors.grey[800]}
        wide
        onTap={finish}
      />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
    justifyContent: 'center',
    gap: 12,
    paddingHorizontal: 24,
  },
  picture: { maxWidth: '100%', alignSelf: 'center' },
  hint: { ...centeredText, marginBottom: 24 },
});
