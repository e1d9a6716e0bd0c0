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
  const changeName = (name: string) => {
    setDisplayName(name);
    coordinator.saveInput({ displayName: name });
  };
  const isValid = displayName.length >= 3 && displayName.length <= 30;
  const goToNextStep = isValid
    ? () => void coordinator.completeStep('displayName', { displayName })
    : undefined;
  return (
    <SignInStep
      title={texts.whatsYourName}
      hint={texts.recognisableNameHint}
      bottomBar={<StepFooter title={texts.next} onTap={goToNextStep} />}
    >
      <OnboardingTextInput
        inputType="textInput"
        label={texts.displayNameLabel}
        value={displayName}
        onChanged={changeName}
        onSubmitEditing={goToNextStep}
        autoComplete="name"
        autoFocus
        labelStyle={nameStyle}
      />
    </SignInStep>
  );
}
