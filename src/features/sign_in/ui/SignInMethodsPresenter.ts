import { logTap } from '../../../core/analytics/events';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { OnboardingCoordinator } from '../../onboarding/domain/OnboardingCoordinator';
import type { OnboardingFlowType } from '../../onboarding/domain/onboardingSteps';

interface SignInMethodsViewModel {
  readonly flowType: OnboardingFlowType;
  readonly hasAgreed: boolean;
  /** Somebody went on without agreeing to the terms. */
  readonly isAgreementMissing: boolean;
}

export class SignInMethodsPresenter extends Presenter<SignInMethodsViewModel> {
  readonly #coordinator = locate(OnboardingCoordinator);

  constructor() {
    const { flowType } = locate(OnboardingCoordinator);
    super({ flowType, hasAgreed: false, isAgreementMissing: false });
  }

  agree = (hasAgreed: boolean) => this.emitIfNotClosed({ hasAgreed, isAgreementMissing: false });

  signInWithPhone = () => {
    if (!this.viewModel.hasAgreed) return this.emitIfNotClosed({ isAgreementMissing: true });
    logTap('onboarding_phone_continue_button');
    void this.#coordinator.answer('methods');
  };

  switchToSignIn = () => {
    logTap('onboarding_login_button');
    void this.#coordinator.switchToSignIn();
    this.emitIfNotClosed({ flowType: 'signIn' });
  };
}
