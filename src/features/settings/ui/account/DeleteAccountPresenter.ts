import { endAppleSignIn } from '../../../../core/device/accountAuth';
import { makeDisplayableFailure } from '../../../../core/displayableFailure';
import { logError } from '../../../../core/logging/logger';
import { showFailureToast } from '../../../../core/overlays/showFailureToast';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { Presenter } from '../../../../core/state/Presenter';
import { strings } from '../../../../localization/strings';
import { signOut } from '../../../sign_in/domain/endSession';
import { deleteAccount, getDeleteAccountReasons } from '../../domain/deleteAccount';

interface DeleteAccountViewModel {
  readonly confirmation: string;
  /** Reasons for deleting an account. Not shown yet, and not required. */
  readonly reasons: readonly string[];
}

export class DeleteAccountPresenter extends Presenter<DeleteAccountViewModel> {
  /** True once the Apple account is disconnected. Retries skip that step: Apple would treat the user as a new one. */
  #isAppleDisconnected = false;

  constructor() {
    super({ confirmation: '', reasons: [] });
  }

  override start() {
    void this.#loadReasons();
  }

  readonly setConfirmation = (confirmation: string) => this.emitIfNotClosed({ confirmation });

  /** Resolves after the deletion or its failure. Until then, the button shows a loader. */
  readonly deleteAccount = async () => {
    if (!(await this.waitUntilOnline()) || !(await this.#disconnectApple())) return;
    if ('value' in (await withFailureSheet(deleteAccount()))) await signOut();
  };

  /** Disconnects the Apple account. Firebase only allows this before the deletion. False if the user cancels. */
  async #disconnectApple() {
    try {
      this.#isAppleDisconnected ||= await endAppleSignIn();
    } catch (error) {
      // The Apple account may no longer exist. Delete the Ombrel account anyway.
      logError(error, 'ending the sign-in with Apple');
      return true;
    }
    if (!this.#isAppleDisconnected)
      void showFailureToast(makeDisplayableFailure(strings().notDeletedWithoutApple));
    return this.#isAppleDisconnected;
  }

  async #loadReasons() {
    const result = await getDeleteAccountReasons();
    if ('value' in result) this.emitIfNotClosed({ reasons: result.value });
  }
}
