import { openLink } from '../../../../core/device/openLink';
import { waitOutDoubleTap } from '../../../../core/waitOutDoubleTap';
import { openSheet } from '../../../../core/overlays/overlays';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { Presenter } from '../../../../core/state/Presenter';
import { getLinkedAccounts, linkAccount, unlinkAccount } from '../../domain/linkAccount';
import type { LinkedAccount, LinkedAccounts, SocialNetworkType } from '../../domain/linkedAccount';
import { AccountConnectedSheet } from './AccountConnectedSheet';

interface ConnectedAccountsViewModel {
  /** Undefined until first loaded. */
  readonly accounts?: LinkedAccounts;
  readonly isBusy: boolean;
}

export class ConnectedAccountsPresenter extends Presenter<ConnectedAccountsViewModel> {
  constructor() {
    super({ isBusy: false });
  }

  override start() {
    void this.load();
  }

  load = () => this.#runExclusively(() => this.#loadAccounts());

  connect = (type: SocialNetworkType) =>
    this.#runExclusively(async () => {
      const result = await withFailureSheet(linkAccount(type));
      if ('value' in result && !result.value) return;
      await this.#loadAccounts();
      if ('value' in result && result.value && !this.isClosed) this.#showConnectedSheet(type, result.value);
    });

  unlink = (type: SocialNetworkType) =>
    this.#runExclusively(async () => {
      if ('value' in (await waitOutDoubleTap(withFailureSheet(unlinkAccount(type)))))
        await this.#loadAccounts();
    });

  openAccount = ({ profileUrl }: LinkedAccount) => openLink(profileUrl);

  async #loadAccounts() {
    const result = await withFailureSheet(getLinkedAccounts());
    if ('value' in result) this.emitIfNotClosed({ accounts: result.value });
  }

  /** Runs one action at a time: a reload during an unlink would still show the unlinked account. */
  async #runExclusively(action: () => Promise<void>) {
    if (this.viewModel.isBusy) return;
    this.emitIfNotClosed({ isBusy: true });
    await action();
    this.emitIfNotClosed({ isBusy: false });
  }

  #showConnectedSheet(type: SocialNetworkType, account: LinkedAccount) {
    void openSheet(() => (
      <AccountConnectedSheet type={type} account={account} onOpen={() => this.openAccount(account)} />
    ));
  }
}
