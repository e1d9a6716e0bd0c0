import { withNonBreakingSpaces } from 'ombrel_ui_components/src/text/withNonBreakingSpaces';
import { logLogin } from '../../../core/analytics/events';
import { showFailureSheet } from '../../../core/overlays/overlays';
import { UserStore } from '../../../core/session/UserStore';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { OnboardingCoordinator } from '../../onboarding/domain/OnboardingCoordinator';
import { changePhoneNumber } from '../domain/changePhoneNumber';
import { logInWithPhone } from '../domain/logIn';
import type { LogInFailure } from '../domain/logInFailure';
import { PhoneVerificationStore, splitAtDialCode } from '../domain/PhoneVerificationStore';
import { requestPhoneCode } from '../domain/requestPhoneCode';
import { SignInAttempt } from '../domain/SignInAttempt';

interface VerificationCodeViewModel {
  readonly phoneNumber: string;
  readonly code: string;
  readonly isCodeWrong: boolean;
  readonly isSubmitting: boolean;
  readonly isResending: boolean;
  readonly sentAt: number;
}

export const codeLength = 6;
const doubleTapTime = 500;

export class VerificationCodePresenter extends Presenter<VerificationCodeViewModel> {
  readonly #verification = locate(PhoneVerificationStore);
  #submittedAt = 0;

  constructor() {
    const verification = locate(PhoneVerificationStore).value;
    const { code, sentAt } = verification;
    super({
      phoneNumber: withNonBreakingSpaces(splitAtDialCode(verification).join(' ')),
      code,
      isCodeWrong: false,
      isSubmitting: false,
      isResending: false,
      sentAt,
    });
  }

  override start() {
    this.untilClosed(() => locate(SignInAttempt).close());
    this.#submitIfKnown();
  }

  typeCode = (typed: string) => {
    const { code: old, isCodeWrong, isSubmitting } = this.viewModel;
    if (isSubmitting) return;
    const digits = typed.replace(/\D/g, '');
    // Who goes on typing after a wrong code begins the right one.
    const code = (isCodeWrong && digits.length > codeLength ? digits.slice(codeLength) : digits).slice(
      0,
      codeLength,
    );
    if (code === old) return;
    this.#verification.change({ code });
    this.emitIfNotClosed({ code, isCodeWrong: false });
    if (code.length === codeLength) void this.#submit();
  };

  /** "Next": sends the same code once more, or goes on from a code that was already found right. */
  submitAgain = () => {
    // This tap was meant for the code that its last digit had sent already.
    if (this.viewModel.isCodeWrong && Date.now() - this.#submittedAt < doubleTapTime) return;
    void this.#submit();
  };

  resendCode = async () => {
    if (this.viewModel.isResending || this.viewModel.isSubmitting) return;
    this.#verification.change({ code: '' });
    this.emitIfNotClosed({ code: '', isCodeWrong: false, isResending: true });
    const sent = await requestPhoneCode();
    this.emitIfNotClosed({ isResending: false });
    if (this.isClosed) return;
    if ('failure' in sent) return void showFailureSheet();
    const { code, sentAt } = this.#verification.value;
    this.emitIfNotClosed({ code, sentAt });
    this.#submitIfKnown();
  };

  /** The phone may have read the message before its owner did. */
  #submitIfKnown() {
    const { code, isProven } = this.#verification.value;
    if (isProven || code.length === codeLength) void this.#submit();
  }

  async #submit() {
    if (this.viewModel.isSubmitting || this.viewModel.isResending) return;
    this.#submittedAt = Date.now();
    this.emitIfNotClosed({ isSubmitting: true, isCodeWrong: false });
    const coordinator = locate(OnboardingCoordinator);
    if (locate(UserStore).isSignedIn) {
      const changed = await changePhoneNumber();
      if ('failure' in changed) return this.#showFailure(changed.failure);
      return coordinator.answer('codeVerification');
    }
    const loggedIn = await logInWithPhone();
    if ('failure' in loggedIn && loggedIn.failure.type === 'left') return;
    logLogin('phone', 'value' in loggedIn ? 'success' : 'failure');
    if (!('failure' in loggedIn)) return coordinator.memberSignedIn('codeVerification');
    const { user } = this.#verification.value;
    if (loggedIn.failure.type !== 'userNotFound' || !user) return this.#showFailure(loggedIn.failure);
    // They may come back here, and go on once more.
    this.emitIfNotClosed({ isSubmitting: false });
    await coordinator.newcomerSignedIn('codeVerification', user);
  }

  #showFailure({ type }: LogInFailure) {
    this.emitIfNotClosed({ isSubmitting: false, isCodeWrong: type === 'invalidCode' });
    if (this.isClosed || type === 'invalidCode') return;
    void showFailureSheet();
  }
}
