import { makeDisplayableFailure } from '../../../core/displayableFailure';
import { showFailureSheet } from '../../../core/overlays/overlays';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { strings } from '../../../localization/strings';
import { OnboardingCoordinator } from '../../onboarding/domain/OnboardingCoordinator';
import { requestCodeForUsernameLogin } from '../domain/logInWithUsername';
import { SignInAttempt } from '../domain/SignInAttempt';
import { UsernameSignInStore } from '../domain/UsernameSignInStore';

interface UsernameSignInViewModel {
  /** As typed. */
  readonly username: string;
  readonly canSend: boolean;
  readonly isSending: boolean;
}

/** The app shows usernames with an "@", so users may type it. */
const normalizeUsername = (typed: string) => typed.trim().replace(/^@/, '').toLowerCase();

export class UsernameSignInPresenter extends Presenter<UsernameSignInViewModel> {
  readonly #details = locate(UsernameSignInStore);

  constructor() {
    const { username } = locate(UsernameSignInStore).value;
    super({ username, canSend: username !== '', isSending: false });
  }

  override start() {
    this.onClose(() => locate(SignInAttempt).close());
  }

  changeUsername = (typed: string) => {
    // Ignore changes while a code for the username in the field is being requested.
    if (this.viewModel.isSending) return;
    const username = normalizeUsername(typed);
    this.#details.change({ username });
    this.emitIfNotClosed({ username: typed, canSend: username !== '' });
  };

  sendCode = async () => {
    if (this.viewModel.isSending || !this.viewModel.canSend) return;
    this.emitIfNotClosed({ isSending: true });
    const result = await requestCodeForUsernameLogin();
    this.emitIfNotClosed({ isSending: false });
    if (this.isClosed) return;
    if (!('failure' in result)) return locate(OnboardingCoordinator).completeStep('phone');
    const { type } = result.failure;
    if (type === 'canceled') return;
    await showFailureSheet(
      makeDisplayableFailure(type === 'userNotFound' ? strings().userNotFound : undefined),
    );
  };
}
