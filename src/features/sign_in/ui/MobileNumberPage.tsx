import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { OnboardingBottomBar } from 'ombrel_ui_components/src/onboarding/OnboardingBottomBar';
import { OnboardingTextInput } from 'ombrel_ui_components/src/onboarding/OnboardingTextInput';
import { TermsAgreementLine } from 'ombrel_ui_components/src/onboarding/TermsAgreementLine';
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
      title={texts.signIn}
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
    </SignInStep>
  );
}
