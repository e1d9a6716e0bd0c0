import { doubleTapGuardTime } from 'ombrel_ui_components/src/gestures/doubleTapGuardTime';
import { logLogin } from '../../../core/analytics/events';
import type { CodeRefusal } from '../../../core/device/codeRefusal';
import { showFailureSheet } from '../../../core/overlays/overlays';
import { UserStore } from '../../../core/session/UserStore';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { OnboardingCoordinator } from '../../onboarding/domain/OnboardingCoordinator';
import { changePhoneNumber } from '../domain/changePhoneNumber';
import { getCurrentCodeMethod } from '../domain/codeMethods';
import type { LogInFailure } from '../domain/logInFailure';
import { PhoneVerificationStore } from '../domain/PhoneVerificationStore';
import { SignInAttempt } from '../domain/SignInAttempt';

interface VerificationCodeViewModel {
  /** A phone number or e-mail address, which may be partly masked. */
  readonly sentTo: string;
  readonly isEmail: boolean;
  readonly code: string;
  readonly refusal: CodeRefusal | undefined;
  readonly isSubmitting: boolean;
  readonly isResending: boolean;
  readonly sentAt: number;
}

export const codeLength = 6;

export class VerificationCodePresenter extends Presenter<VerificationCodeViewModel> {
  readonly #codeMethod;
  #submittedAt = -Infinity;

  constructor() {
    const codeMethod = getCurrentCodeMethod();
    const { code, sentAt } = codeMethod.details.value;
    super({
      sentTo: codeMethod.sentTo,
      isEmail: codeMethod.isEmail,
      code,
      refusal: undefined,
      isSubmitting: false,
      isResending: false,
      sentAt,
    });
    this.#codeMethod = codeMethod;
  }

  override start() {
    this.onClose(() => locate(SignInAttempt).close());
    this.#submitIfComplete();
  }

  typeCode = (typed: string) => {
    const { code: previousCode, refusal, isSubmitting } = this.viewModel;
    if (isSubmitting) return;
    const digits = typed.replace(/\D/g, '');
    // Digits typed after a wrong code are the start of a new one.
    const code = (refusal && digits.length > codeLength ? digits.slice(codeLength) : digits).slice(
      0,
      codeLength,
    );
    if (code === previousCode) return;
    this.#codeMethod.details.change({ code });
    this.emitIfNotClosed({ code, refusal: undefined });
    if (code.length === codeLength) void this.#submit();
  };

  /** The "next" button: submits the same code again, or continues if the code was already accepted. */
  submitAgain = () => {
    // Ignore a tap right after the last digit, which has already submitted the code.
    if (this.viewModel.refusal && performance.now() - this.#submittedAt < doubleTapGuardTime) return;
    void this.#submit();
  };

  resendCode = async () => {
    if (this.viewModel.isResending || this.viewModel.isSubmitting) return;
    this.#codeMethod.details.change({ code: '' });
    this.emitIfNotClosed({ code: '', refusal: undefined, isResending: true });
    const result = await this.#codeMethod.request();
    this.emitIfNotClosed({ isResending: false });
    if (this.isClosed) return;
    if ('failure' in result) return result.failure.type === 'canceled' ? undefined : void showFailureSheet();
    const { code, sentAt } = this.#codeMethod.details.value;
    this.emitIfNotClosed({ code, sentAt });
    this.#submitIfComplete();
  };

  #submitIfComplete() {
    const { code } = this.#codeMethod.details.value;
    if (this.#codeMethod.isVerified() || code.length === codeLength) void this.#submit();
  }

  async #submit() {
    if (this.viewModel.isSubmitting || this.viewModel.isResending) return;
    this.#submittedAt = performance.now();
    this.emitIfNotClosed({ isSubmitting: true, refusal: undefined });
    const coordinator = locate(OnboardingCoordinator);
    if (locate(UserStore).isSignedIn) {
      const result = await changePhoneNumber(coordinator.form.authentication?.user);
      if ('failure' in result) return this.#showFailure(result.failure);
      // The user may come back to this page and continue again.
      this.emitIfNotClosed({ isSubmitting: false });
      return coordinator.completeStep('codeVerification');
    }
    const result = await this.#codeMethod.logIn();
    if ('failure' in result && result.failure.type === 'aborted') return;
    logLogin(this.#codeMethod.method, 'value' in result ? 'success' : 'failure');
    if (!('failure' in result)) return coordinator.continueAsMember('codeVerification');
    const { user } = locate(PhoneVerificationStore).value;
    if (result.failure.type !== 'userNotFound' || !user) return this.#showFailure(result.failure);
    this.emitIfNotClosed({ isSubmitting: false });
    await coordinator.continueAsNewUser('codeVerification', user);
  }

  #showFailure({ type }: LogInFailure) {
    const refusal = type === 'invalidCode' || type === 'expiredCode' ? type : undefined;
    this.emitIfNotClosed({ isSubmitting: false, refusal });
    if (!this.isClosed && !refusal) void showFailureSheet();
  }
}
