import { logTap, setAnalyticsUserProperties, trackAnalyticsEvent } from '../../../../core/analytics/events';
import { Debouncer } from '../../../../core/Debouncer';
import { makeDisplayableFailure } from '../../../../core/displayableFailure';
import { showFailureSheet } from '../../../../core/overlays/overlays';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { UsernameCheck, type UsernameState } from '../../../profiles/domain/UsernameCheck';
import { SignInAttempt } from '../../../sign_in/domain/SignInAttempt';
import { OnboardingCoordinator } from '../../domain/OnboardingCoordinator';
import { register } from '../../domain/register';
import { StepReport } from '../../domain/StepReport';

interface UsernameViewModel {
  readonly username: string;
  readonly state: UsernameState;
  readonly isRegistering: boolean;
}

/** The username is the last answer that an account needs, so this page creates the account. */
export class UsernamePresenter extends Presenter<UsernameViewModel> {
  readonly #coordinator = locate(OnboardingCoordinator);
  readonly #report = new StepReport('onboarding_username');
  readonly #check = new UsernameCheck((state) => this.emitIfNotClosed({ state }));
  readonly #reportDebouncer = new Debouncer();

  constructor() {
    super({
      username: locate(OnboardingCoordinator).form.username,
      state: 'unchecked',
      isRegistering: false,
    });
  }

  override start() {
    this.onClose(this.#check.cancel);
    this.onClose(() => this.#reportDebouncer.cancel());
    // After going back, a slow registration doesn't sign the user in.
    this.onClose(() => locate(SignInAttempt).close());
  }

  changeUsername = (username: string) => {
    if (this.viewModel.isRegistering) return;
    this.#coordinator.saveInput({ username });
    this.emitIfNotClosed({ username });
    this.#check.change(username);
    this.#reportDebouncer.debounceAction(() => this.#trackTyping());
  };

  goToNextStep = async () => {
    const { username, isRegistering } = this.viewModel;
    if (isRegistering) return;
    logTap('onboarding_username_continue_button');
    this.#report.trackCompletion('Username Completed', { userName: username });
    setAnalyticsUserProperties({ userName: username });
    this.emitIfNotClosed({ isRegistering: true });
    const result = await register({ ...this.#coordinator.form, username });
    if ('value' in result) return this.#coordinator.completeStep('username', { username });
    const { type } = result.failure;
    this.emitIfNotClosed({ isRegistering: false, ...(type === 'usernameTaken' && { state: 'taken' }) });
    if (this.isClosed) return;
    const texts = strings();
    const messages: Partial<Record<typeof type, string>> = {
      notAuthenticated: texts.notAuthenticated,
      missingUsername: texts.usernameMissing,
      usernameTaken: texts.usernameAlreadyExists,
    };
    void showFailureSheet(makeDisplayableFailure(messages[type]));
  };

  #trackTyping() {
    this.#report.trackPageView();
    trackAnalyticsEvent('Input Typed', {
      input_name: 'onboarding_username',
      screen_name: 'onboarding_username',
      input_value: this.viewModel.username,
    });
  }
}
