import { logTap, setAnalyticsUserProperties } from '../../../../core/analytics/events';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { OnboardingCoordinator } from '../../domain/OnboardingCoordinator';
import type { Gender } from '../../domain/OnboardingForm';
import { StepReport } from '../../domain/StepReport';

export class GenderPresenter extends Presenter<{ readonly gender: Gender }> {
  readonly #coordinator = locate(OnboardingCoordinator);
  readonly #report = new StepReport('onboarding_about_you');

  constructor() {
    super({ gender: locate(OnboardingCoordinator).form.gender });
  }

  choose = (gender: Gender) => {
    this.#report.trackTap('select_gender', gender);
    this.#coordinator.saveInput({ gender });
    this.emitIfNotClosed({ gender });
  };

  skip = () => {
    // In the analytics, the buttons of this step have the names of the language step.
    logTap('onboarding_language_skip_button');
    this.#report.trackTap('skip_gender');
    void this.#coordinator.completeStep('gender', { gender: 'unknown' });
  };

  goToNextStep = () => {
    const { gender } = this.viewModel;
    logTap('onboarding_language_continue_button');
    this.#report.trackPageView();
    this.#report.trackCompletion('Gender Completed', { gender });
    setAnalyticsUserProperties({ gender });
    void this.#coordinator.completeStep('gender', { gender });
  };
}
