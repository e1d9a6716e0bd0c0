import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { SignInMethodList, type SignInMethod } from 'ombrel_ui_components/src/onboarding/SignInMethodList';
import { TermsAgreementLine } from 'ombrel_ui_components/src/onboarding/TermsAgreementLine';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { currentDevicePlatform } from '../../../core/device/platform';
import { useFeature } from '../../../core/feature_flags/useFeature';
import { openPrivacyPolicy, openTermsOfService } from '../../../core/legalLinks';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { SignInStep } from './shared/SignInStep';
import { SignInMethodsPresenter } from './SignInMethodsPresenter';

export function SignInMethodsPage() {
  const [{ flowType, hasAgreed, isAgreementMissing, isSigningIn }, presenter] =
    usePresenter(SignInMethodsPresenter);
  const texts = useStrings();
  const isSignUp = flowType === 'signUp';
  const isShown: Record<SignInMethod, boolean> = {
    // Apple's library doesn't work on Android.
    apple: useFeature('signInWithAppleEnabled') && currentDevicePlatform !== 'ANDROID',
    google: useFeature('signInWithGoogleEnabled'),
    discord: useFeature('signInWithDiscordEnabled') && !isSignUp,
    phone: true,
    username: !isSignUp,
  };
  // On a phone in landscape, the agreement is above the methods. Below them, the user would have to scroll to see it.
  const isLandscapePhone = useWindowDimensions().height < 500;
  const agreement = (
    <TermsAgreementLine
      leadingText={texts.agreeTo}
      agreed={hasAgreed}
      onAgreedChanged={presenter.agree}
      highlightCheckbox={isAgreementMissing}
      onTermsTap={openTermsOfService}
      onPrivacyTap={openPrivacyPolicy}
    />
  );
  return (
    <SignInStep title={isSignUp ? texts.signUp : texts.signIn}>
      <View style={styles.methods}>
        {isLandscapePhone && agreement}
        <SignInMethodList
          methods={(Object.keys(isShown) as SignInMethod[]).filter((method) => isShown[method])}
          flow={flowType}
          pending={isSigningIn}
          onMethodTap={presenter.choose}
        />
        {!isLandscapePhone && agreement}
        {isSignUp && (
          <View style={styles.member}>
            <OmbrelText variant="regular14" color={colors.grey[700]}>
              {texts.alreadyHaveAnAccount}
            </OmbrelText>
            <OmbrelTextButton title={texts.logIn} onTap={presenter.switchToSignIn} textStyle={styles.link} />
          </View>
        )}
      </View>
    </SignInStep>
  );
}

const styles = StyleSheet.create({
  methods: { flexGrow: 1, justifyContent: 'flex-end', gap: 16 },
  member: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  link: { color: colors.accent },
});
