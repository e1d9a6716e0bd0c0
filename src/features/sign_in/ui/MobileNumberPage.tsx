import { OmbrelImageButton } from 'ombrel_ui_components/src/buttons/OmbrelImageButton';
import { OnboardingBottomBar } from 'ombrel_ui_components/src/onboarding/OnboardingBottomBar';
import { OnboardingTextInput } from 'ombrel_ui_components/src/onboarding/OnboardingTextInput';
import { TermsAgreementLine } from 'ombrel_ui_components/src/onboarding/TermsAgreementLine';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { openPrivacyPolicy, openTermsOfService } from '../../../core/legalLinks';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { MobileNumberPresenter, type MobileNumberViewModel } from './MobileNumberPresenter';
import { pickCountry } from './pickCountry';
import { SignInStep } from './SignInStep';

export function MobileNumberPage() {
  const [viewModel, presenter] = usePresenter(MobileNumberPresenter);
  const chooseCountry = async () => {
    const country = await pickCountry();
    if (country) presenter.changeCountry(country);
  };
  return (
    <MobileNumberView
      {...viewModel}
      onNumberChanged={presenter.changeNumber}
      onCountryTap={() => void chooseCountry()}
      onNext={() => void presenter.sendCode()}
    />
  );
}

type Props = MobileNumberViewModel & {
  onNumberChanged: (phoneNumber: string) => void;
  onCountryTap: () => void;
  onNext: () => void;
};

function MobileNumberView(props: Props) {
  const { country, phoneNumber, isValid, isSending, onNumberChanged, onCountryTap, onNext } = props;
  const texts = useStrings();
  return (
    <SignInStep
      title={texts.signIn}
      bottomBar={
        <OnboardingBottomBar enabled={isValid} loading={isSending} onNext={onNext}>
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
        onChanged={onNumberChanged}
        country={country}
        onCountryTap={onCountryTap}
        autoComplete="tel-national"
        autoFocus
        onSubmitEditing={onNext}
        suffix={
          phoneNumber !== '' && (
            <OmbrelImageButton
              label={texts.clearLabel}
              asset="assets/images/close.webp"
              onTap={() => onNumberChanged('')}
            />
          )
        }
      />
    </SignInStep>
  );
}
