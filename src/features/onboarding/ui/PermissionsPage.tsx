import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { NotificationsPromptCard } from 'ombrel_ui_components/src/onboarding/NotificationsPromptCard';
import { OnboardingBottomBar } from 'ombrel_ui_components/src/onboarding/OnboardingBottomBar';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { SignInStep } from '../../sign_in/ui/shared/SignInStep';
import { PermissionsPresenter } from './PermissionsPresenter';

export function PermissionsPage() {
  const [{ areNotificationsAllowed, wasAsked }, presenter] = usePresenter(PermissionsPresenter);
  const texts = useStrings();
  return (
    <SignInStep
      title={texts.getSetUp}
      hint={texts.permissionsIntro}
      bottomBar={<OnboardingBottomBar enabled={wasAsked} loading={false} onNext={presenter.goToNextStep} />}
    >
      <NotificationsPromptCard
        allowed={areNotificationsAllowed}
        onTap={() => void presenter.askForNotifications()}
      />
      <View style={styles.privacy}>
        <OmbrelImageAsset name="assets/images/lock_bold.webp" width={16} />
        <OmbrelText variant="semiBold14">{texts.privacyDataMatters}</OmbrelText>
      </View>
      <OmbrelText variant="regular14" color={colors.grey[700]} style={styles.contacts}>
        {texts.phonebookEncrypted}
      </OmbrelText>
    </SignInStep>
  );
}

const styles = StyleSheet.create({
  privacy: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    marginTop: 'auto',
    paddingTop: 32,
  },
  contacts: { ...centeredText, maxWidth: 320, alignSelf: 'center', marginTop: 8 },
});
