import { isPickingFiles, waitUntilFilesPicked } from '../device/isPickingFiles';
import { StoredFields } from '../files/StoredFields';
import { getRequestInFlight, deduplicateInFlight } from '../graphql/deduplicateInFlight';
import type { Result } from '../result';
import { Session } from '../session/Session';
import { locate } from '../../dependency_injection/locator';
import { Presenter } from './Presenter';

interface Form<Changes> {
  /** Omitted fields stay unchanged. */
  readonly changes: Changes;
  readonly isSaving: boolean;
}

/** Base class for forms. Collects the user's changes, and stores them as a draft until they are saved. */
export abstract class FormPresenter<Changes extends object> extends Presenter<Form<Changes>> {
  readonly #storage: StoredFields<Changes>;
  readonly #draftKey: string;
  /** A save that was started before this form was opened again. */
  readonly #earlierSave: Promise<Result<unknown, unknown>> | undefined;
  /** The number of open choices, such as photos that are still loading. */
  #openChoices = 0;

  constructor(draftKey: string, changes?: Changes) {
    const storage = new StoredFields<Changes>(draftKey);
    super({ changes: changes ?? storage.read(), isSaving: false });
    this.#storage = storage;
    this.#draftKey = draftKey;
    this.#earlierSave = changes ? undefined : getRequestInFlight(draftKey);
  }

  override start() {
    void this.#storage.readFiles().then((files) => {
      // Files chosen while these were loading are newer.
      if (Object.keys(files).length > 0)
        this.emitIfNotClosed({ changes: { ...files, ...this.viewModel.changes } });
    });
    if (this.#earlierSave) void this.waitForEarlierSave(this.#earlierSave);
  }

  /** Ignored while a save is in flight: the page closes afterwards, and the change would be lost. */
  readonly change = (changed: Changes) => {
    if (!getRequestInFlight(this.#draftKey)) this.applyChange(changed);
  };

  /** Adds what the user chooses, such as a photo. While a photo is loading, a save waits for it. */
  readonly choose = async (choice: () => Promise<Changes | undefined>) => {
    this.#openChoices += 1;
    const chosen = await choice();
    this.#openChoices -= 1;
    if (chosen) this.applyChange(chosen);
  };

  /** True while a photo that was chosen in this form is loading. */
  protected get isLoadingPhoto() {
    return isPickingFiles.value && this.#openChoices > 0;
  }

  /** Like `change`, but also works during a save, for values that the presenter sets and photos that load only then. */
  protected applyChange(changed: Changes) {
    // A save goes on after the page was closed, and may still wait for a photo.
    if (this.isClosed && !this.viewModel.isSaving) return;
    const changes = { ...this.viewModel.changes, ...changed };
    this.#storage.save(this.unsavedChanges(changes), changed);
    this.emit({ changes });
  }

  readonly forget = () => this.#storage.clear();

  /** Override to leave out unchanged values: sending them would overwrite changes made elsewhere in the meantime. */
  protected unsavedChanges(changes: Changes): Partial<Changes> {
    return changes;
  }

  /**
   * Saves the form, unless a save is in flight. Waits for photos chosen in it first, so read the changes inside `send`,
   * not before.
   */
  protected async saveOnce<SaveResult extends Result<unknown, unknown>>(send: () => Promise<SaveResult>) {
    if (this.viewModel.isSaving) return undefined;
    this.emit({ isSaving: true });
    const session = locate(Session).signal;
    const result = await deduplicateInFlight(this.#draftKey, async () => {
      if (this.isLoadingPhoto) await waitUntilFilesPicked();
      // After a sign-out, this would change the next user's data.
      return session.aborted ? new Promise<never>(() => {}) : send();
    });
    if ('value' in result) this.forget();
    this.emit({ isSaving: false });
    return result;
  }

  /** Waits for a save in flight, since sending again could create a duplicate. Returns the saved value. */
  protected async waitForEarlierSave(save = getRequestInFlight<Result<unknown, unknown>>(this.#draftKey)) {
    if (!save) return undefined;
    this.emitIfNotClosed({ isSaving: true });
    const result = await save;
    if ('value' in result) {
      this.emitIfNotClosed({ isSaving: false, changes: {} as Changes });
      return result.value;
    }
    // Since this form was opened, the earlier one may have added a photo that was loading, and saved other parts.
    const files = await this.#storage.readFiles();
    // A form that stayed open still has its files, even if the browser couldn't store them.
    const changes = this.#earlierSave ? this.#storage.read() : this.viewModel.changes;
    this.emitIfNotClosed({ isSaving: false, changes: { ...changes, ...files } });
    return undefined;
  }
}
