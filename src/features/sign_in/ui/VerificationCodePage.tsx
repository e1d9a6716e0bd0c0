import { StyleSheet, View } from 'react-native';
import { visuallyHidden } from 'ombrel_ui_components/src/focus/visuallyHidden';
import { FieldError } from 'ombrel_ui_components/src/notices/FieldError';
import { OnboardingBottomBar } from 'ombrel_ui_components/src/onboarding/OnboardingBottomBar';
import { centeredText } from 'ombrel_ui_components/src/text/centeredText';
import { OmbrelText } from 'ombrel_ui_components/src/text/OmbrelText';
import { OmbrelTextButton } from 'ombrel_ui_components/src/buttons/OmbrelTextButton';
import { colors } from 'ombrel_ui_components/src/theme/colors';
import { useSecondsLeft } from 'ombrel_ui_components/src/time/useSecondsLeft';
import { usePresenter } from '../../../core/state/usePresenter';
import { useStrings } from '../../../localization/strings';
import { CodeField } from './CodeField';
import { SignInStep } from './shared/SignInStep';
import { codeLength, VerificationCodePresenter } from './VerificationCodePresenter';

const secondsBeforeResend = 30;

export function VerificationCodePage() {
  const [viewModel, presenter] = usePresenter(VerificationCodePresenter);
  const { sentTo, isEmail, code, refusal, isSubmitting, isResending, sentAt } = viewModel;
  const texts = useStrings();
  const refusalTexts = { expiredCode: texts.codeHasExpired, invalidCode: texts.invalidVerificationCode };
  const secondsLeft = useSecondsLeft(sentAt, secondsBeforeResend);
  const onResend = isResending || isSubmitting ? undefined : () => void presenter.resendCode();
  return (
    <SignInStep
      title={isEmail ? texts.youveGotMail : texts.youveGotAText}
      bottomBar={
        <OnboardingBottomBar
          enabled={code.length === codeLength}
          loading={isSubmitting}
          onNext={presenter.submitAgain}
        />
      }
    >
      <OmbrelText variant="regular16" color={colors.blueGrey[700]} style={styles.text}>
        {isEmail ? texts.verificationCodeMailed : texts.verificationCodeSent}{' '}
        <OmbrelText variant="semiBold16" color={colors.accent}>
          {sentTo}
        </OmbrelText>
        . {texts.enterCodeToLogIn}
      </OmbrelText>
      {/* The new key gives the field the focus again after a tap on "resend", ready for the new code. */}
      <CodeField
        key={sentAt}
        code={code}
        length={codeLength}
        isWrong={refusal !== undefined}
        onTyped={presenter.typeCode}
      />
      <View style={styles.resendSection}>
        <FieldError
          text={refusal && refusalTexts[refusal]}
          variant="regular14"
          style={centeredText}
          // Only for screen readers: the red digits show it to other users.
          boxStyle={refusal === 'invalidCode' && visuallyHidden}
        />
        <ResendButton
          title={texts.sendCodeAgain}
          countdownText={texts.sendCodeAgainIn}
          secondsLeft={secondsLeft}
          onTap={onResend}
        />
      </View>
      {/* Scrolls with the page, because above the keyboard of a small phone there is only room for the code. */}
      <View style={styles.hint}>
        <OmbrelText variant="regular14" color={colors.grey[600]}>
          {isEmail ? texts.emailSentTo(sentTo) : texts.smsSentTo(sentTo)}
        </OmbrelText>
        <View style={styles.resend}>
          <OmbrelText variant="regular14" color={colors.grey[600]}>
            {texts.didntGetIt}
          </OmbrelText>
          <ResendButton
            title={texts.resend}
            countdownText={texts.resendIn}
            secondsLeft={secondsLeft}
            onTap={onResend}
          />
        </View>
      </View>
    </SignInStep>
  );
}

type ResendProps = {
  title: string;
  countdownText: (seconds: number) => string;
  secondsLeft: number;
  onTap?: () => void;
};

/** Counts down, then becomes a button. */
function ResendButton({ title, countdownText, secondsLeft, onTap }: ResendProps) {
  if (secondsLeft === 0) return <OmbrelTextButton title={title} onTap={onTap} textStyle={styles.link} />;
  return (
    <OmbrelText variant="light14" color={colors.grey[600]} style={styles.countdown}>
      {countdownText(secondsLeft)}
    </OmbrelText>
  );
}

const styles = StyleSheet.create({
  text: { ...centeredText, marginBottom: 24, lineHeight: 22 },
  resendSection: { alignItems: 'center', marginTop: 12 },
  hint: { alignItems: 'center', marginTop: 'auto' },
  resend: { flexDirection: 'row', alignItems: 'center' },
  link: { color: colors.accent },
  // The same size as the button that replaces this text.
  countdown: { padding: 12 },
});
