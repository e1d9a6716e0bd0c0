import { StyleSheet, View } from 'react-native';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { SignInMethodList } from 'ombrel_ui_components/src/onboarding/SignInMethodList';
import { TermsAgreementLine } from 'ombrel_ui_components/src/onboarding/TermsAgreementLine';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openPrivacyPolicy, openTermsOfService } from '../../../core/legalLinks';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { SignInStep } from './shared/SignInStep';
import { SignInMethodsPresenter } from './SignInMethodsPresenter';

export function SignInMethodsPage() {
  const [{ flowType, hasAgreed, isAgreementMissing }, presenter] = usePresenter(SignInMethodsPresenter);
  const texts = useStrings();
  const isSignUp = flowType === 'signUp';
  return (
    <SignInStep title={isSignUp ? texts.signUp : texts.signIn}>
      <View style={styles.ways}>
        <SignInMethodList methods={['phone']} flow={flowType} onMethodTap={presenter.signInWithPhone} />
        <TermsAgreementLine
          leadingText={texts.agreeTo}
          agreed={hasAgreed}
          onAgreedChanged={presenter.agree}
          highlightCheckbox={isAgreementMissing}
          onTermsTap={openTermsOfService}
          onPrivacyTap={openPrivacyPolicy}
        />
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
  ways: { flexGrow: 1, justifyContent: 'flex-end', gap: 16 },
  member: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  link: { color: colors.blue[500] },
});
