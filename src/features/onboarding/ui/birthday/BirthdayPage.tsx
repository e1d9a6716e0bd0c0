import { useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { OmbrelImageAsset } from 'ombrel_ui_components/src/assets/OmbrelImageAsset';
import { FieldError } from 'ombrel_ui_components/src/notices/FieldError';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { usePresenter } from '../../../../core/state/usePresenter';
import { useStrings } from '../../../../localization/strings';
import { SignInStep } from '../../../sign_in/ui/shared/SignInStep';
import { StepFooter } from '../StepFooter';
import { BirthdayPresenter } from './BirthdayPresenter';
import { MonthYearPicker } from './MonthYearPicker';

export function BirthdayPage() {
  const [{ birthDate, isRefused, isSending }, presenter] = usePresenter(BirthdayPresenter);
  const texts = useStrings();
  // In landscape, the picture would be behind the wheels.
  const hasSpaceForPicture = useWindowDimensions().height > 500;
  const [now] = useState(() => new Date());
  // While a wheel is turning, `birthDate` isn't final.
  const [turningWheelCount, setTurningWheelCount] = useState(0);
  return (
    <SignInStep
      title={texts.birthdayTitle}
      hint={texts.whenWereYouBorn}
      backgroundPicture={
        hasSpaceForPicture && (
          <OmbrelImageAsset name="assets/age_form_bg.webp" fit="contain" style={styles.picture} />
        )
      }
      bottomBar={
        <StepFooter
          title={texts.next}
          busy={isSending}
          onTap={
            birthDate && !isRefused && turningWheelCount === 0
              ? () => void presenter.goToNextStep()
              : undefined
          }
        />
      }
    >
      <MonthYearPicker
        value={birthDate ?? now}
        latest={now}
        onChanged={presenter.changeBirthDate}
        onTurning={(isTurning) => setTurningWheelCount((count) => count + (isTurning ? 1 : -1))}
      />
      <FieldError
        text={isRefused ? texts.cannotCreateAccount : ''}
        variant="semiBold16"
        color={colors.grey[900]}
        style={centeredText}
        boxStyle={styles.refusal}
      />
    </SignInStep>
  );
}

const styles = StyleSheet.create({
  picture: { position: 'absolute', right: 0, bottom: 96, width: '44%', aspectRatio: 1 },
  refusal: {
    marginTop: 24,
    padding: 16,
    borderWidth: 2,
    borderRadius: 15,
    borderColor: colors.grey[900],
    backgroundColor: colors.grey[100],
  },
});
