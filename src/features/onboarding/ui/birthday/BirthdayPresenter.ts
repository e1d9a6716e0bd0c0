import { logTap, setAnalyticsUserProperties, trackAnalyticsEvent } from '../../../../core/analytics/events';
import { makeDisplayableFailure } from '../../../../core/displayableFailure';
import { showFailureSheet } from '../../../../core/overlays/overlays';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { UserStore } from '../../../../core/session/UserStore';
import { Presenter } from '../../../../core/state/Presenter';
import { preferences } from '../../../../core/storage/preferences';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { updateProfileInfoAndPublish } from '../../../profiles/domain/updateProfileInfoAndPublish';
import { signOut } from '../../../sign_in/domain/endSession';
import { ageInYears, isAgeAllowed, reportedBirthday } from '../../domain/birthDate';
import { OnboardingCoordinator } from '../../domain/OnboardingCoordinator';
import { StepReport } from '../../domain/StepReport';

interface BirthdayViewModel {
  /** The last day of the month chosen. */
  readonly birthDate?: Date;
  /** Permanent, so that users can't try dates until one is accepted. */
  readonly isRefused: boolean;
  readonly isSending: boolean;
}

export class BirthdayPresenter extends Presenter<BirthdayViewModel> {
  readonly #coordinator = locate(OnboardingCoordinator);
  readonly #report = new StepReport('onboarding_age');
  readonly #pageOpenedAt = new Date();

  constructor() {
    super({
      birthDate: locate(OnboardingCoordinator).form.birthDate,
      isRefused: preferences.isSet('BLOCK_SIGN_UP_BY_WRONG_BIRTH_DATE'),
      isSending: false,
    });
  }

  override start() {
    trackAnalyticsEvent('Onboarding Started');
  }

  changeBirthDate = (birthDate: Date) => {
    this.#coordinator.saveInput({ birthDate });
    this.emitIfNotClosed({ birthDate });
  };

  goToNextStep = async () => {
    const { birthDate, isRefused, isSending } = this.viewModel;
    if (!birthDate || isRefused || isSending) return;
    if (!isAgeAllowed(birthDate, new Date())) return this.#refuse();
    logTap('onboarding_age_continue_button');
    this.#report.trackPageView();
    const properties = { birth_date: reportedBirthday(birthDate, this.#pageOpenedAt) };
    this.#report.trackCompletion('Age Completed', properties);
    setAnalyticsUserProperties(properties);
    if (locate(UserStore).isSignedIn) {
      this.emitIfNotClosed({ isSending: true });
      const age = ageInYears(birthDate, new Date());
      const result = await withFailureSheet(updateProfileInfoAndPublish({ age }));
      this.emitIfNotClosed({ isSending: false });
      if ('failure' in result) return;
    }
    await this.#coordinator.completeStep('age', { birthDate });
  };

  async #refuse() {
    preferences.set('BLOCK_SIGN_UP_BY_WRONG_BIRTH_DATE');
    this.emitIfNotClosed({ isRefused: true });
    if (!locate(UserStore).isSignedIn) return;
    // Discord users already have a session, which would continue at the next app start.
    await signOut();
    void showFailureSheet(makeDisplayableFailure(strings().cannotCreateAccount));
  }
}
