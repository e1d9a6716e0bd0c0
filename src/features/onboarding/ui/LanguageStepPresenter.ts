import { logTap } from '../../../core/analytics/events';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { setAppLocale, strings } from '../../../localization/strings';
import type { Language } from '../domain/language';
import { OnboardingCoordinator } from '../domain/OnboardingCoordinator';

export class LanguageStepPresenter extends Presenter<{ readonly selectedTag: string }> {
  constructor() {
    super({ selectedTag: locate(OnboardingCoordinator).form.language || strings().language });
  }

  readonly choose = ({ tag }: Language) => {
    logTap('onboarding_language_select_button', tag);
    this.emitIfNotClosed({ selectedTag: tag });
    setAppLocale(tag);
  };

  readonly goToNextStep = () => {
    logTap('onboarding_language_continue_button');
    void locate(OnboardingCoordinator).completeStep('language', { language: this.viewModel.selectedTag });
  };
}
