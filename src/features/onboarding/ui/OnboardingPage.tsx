import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CirclesIllustration } from 'ombrel_ui_components/src/onboarding/CirclesIllustration';
import { SignInMethodList } from 'ombrel_ui_components/src/onboarding/SignInMethodList';
import { OmbrelLogo } from 'ombrel_ui_components/src/brand/OmbrelLogo';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { TermsAgreementLine } from 'ombrel_ui_components/src/onboarding/TermsAgreementLine';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openPrivacyPolicy, openTermsOfService } from '../../../core/legalLinks';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { OnboardingPresenter } from './OnboardingPresenter';

/** Where everybody begins who is not signed in. */
export function OnboardingPage() {
  const [{ hasAgreed, isAgreementMissing }, presenter] = usePresenter(OnboardingPresenter);
  const texts = useStrings();
  const { top, bottom } = useSafeAreaInsets();
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingTop: top + 16, paddingBottom: bottom + 16 }]}>
      <View style={styles.brand}>
        <OmbrelLogo size={32} />
        <OmbrelText variant="bold22">{texts.productNameLower}</OmbrelText>
      </View>
      <CirclesIllustration />
      <View style={styles.pitch}>
        <OmbrelText variant="bold34" role="heading">
          {texts.welcomeToOmbrel}
        </OmbrelText>
        <OmbrelText variant="regular16" color={colors.blueGrey[700]} style={styles.subline}>
          {texts.diveIntoCommunities}
        </OmbrelText>
      </View>
      <View style={styles.ways}>
        <SignInMethodList methods={['phone']} flow="signIn" onMethodTap={presenter.signInWithPhone} />
        <TermsAgreementLine
          leadingText={texts.agreeTo}
          agreed={hasAgreed}
          onAgreedChanged={presenter.agree}
          highlightCheckbox={isAgreementMissing}
          onTermsTap={openTermsOfService}
          onPrivacyTap={openPrivacyPolicy}
        />
      </View>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 16, width: '100%', maxWidth: 480, alignSelf: 'center' },
  brand: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 24 },
  pitch: { gap: 6, paddingHorizontal: 24 },
  // Breaks in the middle instead of leaving one word for the second line.
  subline: { maxWidth: 260 },
  ways: { flexGrow: 1, justifyContent: 'flex-end', alignItems: 'stretch', gap: 16, paddingHorizontal: 24 },
});
