import { tellBySheet } from '../../../../core/overlays/tellFailure';
import { Presenter } from '../../../../core/state/Presenter';
import { signOut } from '../../../sign_in/domain/endSession';
import { deleteAccount, loadDeleteAccountReasons } from '../../domain/deleteAccount';

interface DeleteAccountViewModel {
  readonly confirmation: string;
  /** Why people leave. Nobody is asked yet, and without them one can leave all the same. */
  readonly reasons: readonly string[];
}

export class DeleteAccountPresenter extends Presenter<DeleteAccountViewModel> {
  constructor() {
    super({ confirmation: '', reasons: [] });
  }

  override start() {
    void this.#loadReasons();
  }

  readonly confirmationChanged = (confirmation: string) => this.emitIfNotClosed({ confirmation });

  /** Ends when it is done or has failed, so that its button can wait. */
  readonly deleteAccount = async () => {
    if ('value' in (await tellBySheet(deleteAccount()))) await signOut();
  };

  async #loadReasons() {
    const answer = await loadDeleteAccountReasons();
    if ('value' in answer) this.emitIfNotClosed({ reasons: answer.value });
  }
}
