import { tellBySheet } from '../../../../core/overlays/tellFailure';
import { Presenter } from '../../../../core/state/Presenter';
import { getLinkedAccounts } from '../../domain/linkAccount';
import { displayableRobloxFailure, linkRobloxUsername } from '../../domain/linkRobloxUsername';

interface RobloxUsernameViewModel {
  readonly username: string;
  readonly isAdded: boolean;
  readonly isEditing: boolean;
  readonly isLoading: boolean;
}

export class RobloxSheetPresenter extends Presenter<RobloxUsernameViewModel> {
  readonly #close: () => void;
  #isLinking = false;

  constructor(close: () => void) {
    super({ username: '', isAdded: false, isEditing: false, isLoading: true });
    this.#close = close;
  }

  override start() {
    void this.#load();
  }

  async #load() {
    const read = await tellBySheet(getLinkedAccounts());
    const username = ('value' in read && read.value.roblox?.username) || '';
    const isAdded = username !== '';
    // Whoever is quicker than the answer keeps what they typed.
    if (this.viewModel.isEditing) return this.emitIfNotClosed({ isAdded, isLoading: false });
    this.emitIfNotClosed({ username, isAdded, isEditing: !isAdded, isLoading: false });
  }

  edit = () => this.emitIfNotClosed({ isEditing: true });
  type = (username: string) => {
    // It can be changed again only after a week: what counts is what stands there.
    if (!this.#isLinking) this.emitIfNotClosed({ username, isEditing: true });
  };

  link = async () => {
    this.#isLinking = true;
    if (!(await this.isWantedOnline())) return;
    const linked = await tellBySheet(
      linkRobloxUsername(this.viewModel.username.trim(), 'profile'),
      displayableRobloxFailure,
    );
    this.#isLinking = false;
    if ('value' in linked) this.#close();
  };
}
