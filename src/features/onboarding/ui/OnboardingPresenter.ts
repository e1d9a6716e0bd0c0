import { logTap } from '../../../core/analytics/events';
import { openPage } from '../../../core/navigation/navigation';
import { Presenter } from '../../../core/state/Presenter';

interface OnboardingViewModel {
  readonly hasAgreed: boolean;
  /** Somebody went on without agreeing to the terms. */
  readonly isAgreementMissing: boolean;
}

export class OnboardingPresenter extends Presenter<OnboardingViewModel> {
  constructor() {
    super({ hasAgreed: false, isAgreementMissing: false });
  }

  agree = (hasAgreed: boolean) => this.emitIfNotClosed({ hasAgreed, isAgreementMissing: false });

  signInWithPhone = () => {
    if (!this.viewModel.hasAgreed) return this.emitIfNotClosed({ isAgreementMissing: true });
    logTap('onboarding_phone_continue_button');
    void openPage('MobileNumber');
  };
}
