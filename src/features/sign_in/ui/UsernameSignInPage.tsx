import { OnboardingBottomBar } from 'ombrel_ui_components/src/onboarding/OnboardingBottomBar';
import { OnboardingTextInput } from 'ombrel_ui_components/src/onboarding/OnboardingTextInput';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { SignInStep } from './shared/SignInStep';
import { UsernameSignInPresenter } from './UsernameSignInPresenter';

export function UsernameSignInPage() {
  const [{ username, canSend, isSending }, presenter] = usePresenter(UsernameSignInPresenter);
  const texts = useStrings();
  const sendCode = () => void presenter.sendCode();
  return (
    <SignInStep
      title={texts.signIn}
      bottomBar={<OnboardingBottomBar enabled={canSend} loading={isSending} onNext={sendCode} />}
    >
      <OnboardingTextInput
        inputType="textInput"
        label={texts.usernameLabel}
        value={username}
        onChanged={presenter.changeUsername}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="username"
        autoFocus
        onSubmitEditing={sendCode}
      />
    </SignInStep>
  );
}
