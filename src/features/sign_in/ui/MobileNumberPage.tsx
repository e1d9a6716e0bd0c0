import { StyleSheet } from 'react-native';
import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { OnboardingBottomBar } from 'ombrel_ui_components/src/onboarding/OnboardingBottomBar';
import { OnboardingTextInput } from 'ombrel_ui_components/src/onboarding/OnboardingTextInput';
import { TermsAgreementLine } from 'ombrel_ui_components/src/onboarding/TermsAgreementLine';
import { OmbrelLink } from 'ombrel_ui_components/src/text/OmbrelLink';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openPrivacyPolicy, openTermsOfService } from '../../../core/legalLinks';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { MobileNumberPresenter } from './MobileNumberPresenter';
import { pickCountry } from './pickCountry';
import { SignInStep } from './shared/SignInStep';

export function MobileNumberPage() {
  const [{ country, phoneNumber, isValid, isSending }, presenter] = usePresenter(MobileNumberPresenter);
  const texts = useStrings();
  const sendCode = () => void presenter.sendCode();
  const chooseCountry = async () => {
    const chosen = await pickCountry();
    if (chosen) presenter.changeCountry(chosen);
  };
  return (
    <SignInStep
      title={presenter.flowType === 'signIn' ? texts.signIn : texts.signUp}
      action={presenter.canSkip && <OmbrelTextButton title={texts.skip} onTap={presenter.skip} />}
      bottomBar={
        <OnboardingBottomBar enabled={isValid} loading={isSending} onNext={sendCode}>
          <TermsAgreementLine
            leadingText={texts.signUpAgreement}
            leadingColor={colors.grey[600]}
            onTermsTap={openTermsOfService}
            onPrivacyTap={openPrivacyPolicy}
          />
        </OnboardingBottomBar>
      }
    >
      <OnboardingTextInput
        inputType="phoneInput"
        label={texts.mobileNumberLabel}
        value={phoneNumber}
        onChanged={presenter.changeNumber}
        country={country}
        onCountryTap={() => void chooseCountry()}
        autoComplete="tel-national"
        autoFocus
        onSubmitEditing={sendCode}
        suffix={
          phoneNumber !== '' && (
            <OmbrelImageButton
              label={texts.clearLabel}
              asset="assets/images/close.webp"
              onTap={() => presenter.changeNumber('')}
            />
          )
        }
      />
      {presenter.flowType === 'signUp' && (
        <OmbrelText variant="regular14" color={colors.grey[700]} style={styles.member}>
          {texts.alreadyHaveAnAccount}{' '}
          <OmbrelLink title={texts.clickHere} onTap={presenter.restartAsSignIn} />
        </OmbrelText>
      )}
    </SignInStep>
  );
}

const styles = StyleSheet.create({ member: { marginTop: 16, textAlign: 'center' } });
