import { useState } from 'react';
import { OnboardingTextInput } from 'ombrel_ui_components/src/onboarding/OnboardingTextInput';
import { locate } from '../../../../dependency_injection/locator';
import { useStrings } from '../../../../localization/strings';
import { SignInStep } from '../../../sign_in/ui/shared/SignInStep';
import { OnboardingCoordinator } from '../../domain/OnboardingCoordinator';
import { StepFooter } from '../StepFooter';
import { nameStyle } from './nameStyle';

/** The name by which friends recognize the user. */
export function DisplayNamePage() {
  const coordinator = locate(OnboardingCoordinator);
  const [displayName, setDisplayName] = useState(coordinator.form.displayName);
  const texts = useStrings();
  const type = (typed: string) => {
    setDisplayName(typed);
    coordinator.note({ displayName: typed });
  };
  const isValid = displayName.length >= 3 && displayName.length <= 30;
  const goOn = isValid ? () => void coordinator.answer('displayName', { displayName }) : undefined;
  return (
    <SignInStep
      title={texts.whatsYourName}
      hint={texts.recognisableNameHint}
      bottomBar={<StepFooter title={texts.next} onTap={goOn} />}
    >
      <OnboardingTextInput
        inputType="textInput"
        label={texts.displayNameLabel}
        value={displayName}
        onChanged={type}
        onSubmitEditing={goOn}
        autoComplete="name"
        autoFocus
        labelStyle={nameStyle}
      />
    </SignInStep>
  );
}
