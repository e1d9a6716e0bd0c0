import { endAppleSignIn } from '../../../../core/device/accountAuth';
import { makeDisplayableFailure } from '../../../../core/displayableFailure';
import { logError } from '../../../../core/logging/logger';
import { showFailureToast } from '../../../../core/overlays/showFailureToast';
import { tellBySheet } from '../../../../core/overlays/tellFailure';
import { Presenter } from '../../../../core/state/Presenter';
import { strings } from '../../../../localization/strings';
import { signOut } from '../../../sign_in/domain/endSession';
import { deleteAccount, loadDeleteAccountReasons } from '../../domain/deleteAccount';

interface DeleteAccountViewModel {
  readonly confirmation: string;
  /** Why people leave. Nobody is asked yet, and without them one can leave all the same. */
  readonly reasons: readonly string[];
}

export class DeleteAccountPresenter extends Presenter<DeleteAccountViewModel> {
  /** Whoever is asked again after that is somebody new to Apple. */
  #hasLeftApple = false;

  constructor() {
    super({ confirmation: '', reasons: [] });
  }

  override start() {
    void this.#loadReasons();
  }

  readonly confirmationChanged = (confirmation: string) => this.emitIfNotClosed({ confirmation });

  /** Ends when it is done or has failed, so that its button can wait. */
  readonly deleteAccount = async () => {
    if (!(await this.isWantedOnline()) || !(await this.#leaveApple())) return;
    if ('value' in (await tellBySheet(deleteAccount()))) await signOut();
  };

  /** Only before the account is gone: Firebase lets nobody else do it. Answers false for who didn't go on there. */
  async #leaveApple() {
    try {
      this.#hasLeftApple ||= await endAppleSignIn();
    } catch (error) {
      // Somebody may have no account at Apple any more. The one with us goes all the same.
      logError(error, 'ending the sign-in with Apple');
      return true;
    }
    if (!this.#hasLeftApple) void showFailureToast(makeDisplayableFailure(strings().notDeletedWithoutApple));
    return this.#hasLeftApple;
  }

  async #loadReasons() {
    const answer = await loadDeleteAccountReasons();
    if ('value' in answer) this.emitIfNotClosed({ reasons: answer.value });
  }
}
