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

  load = () => this.#busyWith(() => this.#read());

  connect = (type: SocialNetworkType) =>
    this.#busyWith(async () => {
      const linked = await withFailureSheet(linkAccount(type));
      if ('value' in linked && !linked.value) return;
      await this.#read();
      if ('value' in linked && linked.value && !this.isClosed) this.#congratulate(type, linked.value);
    });

  unlink = (type: SocialNetworkType) =>
    this.#busyWith(async () => {
      if ('value' in (await waitOutDoubleTap(withFailureSheet(unlinkAccount(type))))) await this.#read();
    });

  openAccount = ({ profileUrl }: LinkedAccount) => openLink(profileUrl);

  async #read() {
    const read = await withFailureSheet(getLinkedAccounts());
    if ('value' in read) this.emitIfNotClosed({ accounts: read.value });
  }

  /** Runs one action at a time: a reload during an unlink would still show the unlinked account. */
  async #busyWith(act: () => Promise<void>) {
    if (this.viewModel.isBusy) return;
    this.emitIfNotClosed({ isBusy: true });
    await act();
    this.emitIfNotClosed({ isBusy: false });
  }

  #congratulate(type: SocialNetworkType, account: LinkedAccount) {
    void openSheet(() => (
      <AccountConnectedSheet type={type} account={account} onOpen={() => this.openAccount(account)} />
    ));
  }
}
