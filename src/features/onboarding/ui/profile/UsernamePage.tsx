import { StyleSheet, View } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { OnboardingTextInput } from 'ombrel_ui_components/src/onboarding/OnboardingTextInput';
import { OmbrelLoader } from 'ombrel_ui_components/src/signs/OmbrelLoader';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { usernameErrorText, validateUsername } from '../../../profiles/domain/username';
import { SignInStep } from '../../../sign_in/ui/shared/SignInStep';
import { StepFooter } from '../StepFooter';
import { nameStyle } from './nameStyle';
import { UsernamePresenter } from './UsernamePresenter';

export function UsernamePage() {
  const [{ username, state, isRegistering }, presenter] = usePresenter(UsernamePresenter);
  const texts = useStrings();
  const isTaken = state === 'taken';
  const isReady = !isTaken && state !== 'pending' && validateUsername(username) === undefined;
  const goToNextStep = isReady ? () => void presenter.goToNextStep() : undefined;
  return (
    <SignInStep
      title={texts.getYourUsername}
      hint={texts.usernamesFirstComeHint}
      bottomBar={<StepFooter title={texts.next} busy={isRegistering} onTap={goToNextStep} />}
    >
      <OnboardingTextInput
        inputType="textInput"
        label={texts.usernameLabel}
        value={username}
        onChanged={presenter.changeUsername}
        onSubmitEditing={goToNextStep}
        errorText={state === 'unchecked' ? '' : usernameErrorText(username, isTaken)}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="username-new"
        autoFocus
        labelStyle={nameStyle}
        prefixIcon={<OmbrelImageAsset name="assets/images/at_bold.webp" width={30} />}
        suffix={
          (state === 'pending' || isRegistering) && (
            <View style={styles.busy}>
              <OmbrelLoader />
            </View>
          )
        }
      />
    </SignInStep>
  );
}

const styles = StyleSheet.create({ busy: { marginRight: 16 } });
