import { KeptChanges } from '../files/KeptChanges';
import type { Result } from '../result';
import { Presenter } from './Presenter';

interface Form<Changes> {
  /** What is left out stays as it is. */
  readonly changes: Changes;
  readonly isSaving: boolean;
}

/** Collects what somebody tells of a circle, a role or themselves, and keeps it until the back end has it. */
export abstract class FormPresenter<Changes extends object> extends Presenter<Form<Changes>> {
  readonly #kept: KeptChanges<Changes>;

  constructor(place: string, changes?: Changes) {
    const kept = new KeptChanges<Changes>(place);
    super({ changes: changes ?? kept.read(), isSaving: false });
    this.#kept = kept;
  }

  override start() {
    void this.#kept.readFiles().then((files) => {
      // What was chosen meanwhile is newer.
      if (Object.keys(files).length > 0)
        this.emitIfNotClosed({ changes: { ...files, ...this.viewModel.changes } });
    });
  }

  /** Not while it is saved: the page closes then, and what came meanwhile would be gone. */
  readonly change = (changed: Changes) => {
    if (!this.viewModel.isSaving) this.note(changed);
  };

  /** What saving itself settles counts meanwhile too. */
  protected note(changed: Changes) {
    if (this.isClosed) return;
    const changes = { ...this.viewModel.changes, ...changed };
    this.#kept.keep(changes, changed);
    this.emitIfNotClosed({ changes });
  }

  readonly forget = () => this.#kept.clear();

  /** Runs one request at a time. */
  protected async saveOnce<Answer extends Result<unknown, unknown>>(send: () => Promise<Answer>) {
    if (this.viewModel.isSaving) return undefined;
    this.emitIfNotClosed({ isSaving: true });
    const answer = await send();
    if ('value' in answer) this.forget();
    this.emitIfNotClosed({ isSaving: false });
    return answer;
  }
}
