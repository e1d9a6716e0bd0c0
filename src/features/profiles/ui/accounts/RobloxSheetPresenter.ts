import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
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
    const result = await withFailureSheet(getLinkedAccounts());
    const username = ('value' in result && result.value.roblox?.username) || '';
    const isAdded = username !== '';
    // Keep what the user has typed in the meantime.
    if (this.viewModel.isEditing) return this.emitIfNotClosed({ isAdded, isLoading: false });
    this.emitIfNotClosed({ username, isAdded, isEditing: !isAdded, isLoading: false });
  }

  edit = () => this.emitIfNotClosed({ isEditing: true });
  changeUsername = (username: string) => {
    // Ignored while linking: the linked name must be the one shown, since it can't be changed for a week.
    if (!this.#isLinking) this.emitIfNotClosed({ username, isEditing: true });
  };

  link = async () => {
    this.#isLinking = true;
    if (!(await this.waitUntilOnline())) return;
    const result = await withFailureSheet(
      linkRobloxUsername(this.viewModel.username, 'profile'),
      displayableRobloxFailure,
    );
    this.#isLinking = false;
    if ('value' in result) this.#close();
  };
}
