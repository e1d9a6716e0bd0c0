import { locate } from '../../dependency_injection/locator';
import { KeptChanges } from '../files/KeptChanges';
import type { Result } from '../result';
import { Presenter } from './Presenter';

interface Form<Changes> {
  /** What is left out stays as it is. */
  readonly changes: Changes;
  readonly isSaving: boolean;
}

/** Requests that have outlived their form, by its place: whoever opens it again waits for them. */
class SavesOnTheirWay extends Map<string, Promise<Result<unknown, unknown>>> {}

/** Collects what somebody fills in, such as what they change of a circle, and keeps it until the back end has it. */
export abstract class FormPresenter<Changes extends object> extends Presenter<Form<Changes>> {
  readonly #kept: KeptChanges<Changes>;
  readonly #place: string;
  /** Of the same form, opened before. */
  readonly #earlierSave: Promise<Result<unknown, unknown>> | undefined;

  constructor(place: string, changes?: Changes) {
    const kept = new KeptChanges<Changes>(place);
    super({ changes: changes ?? kept.read(), isSaving: false });
    this.#kept = kept;
    this.#place = place;
    this.#earlierSave = changes ? undefined : locate(SavesOnTheirWay).get(place);
  }

  override start() {
    void this.#kept.readFiles().then((files) => {
      // What was chosen meanwhile is newer.
      if (Object.keys(files).length > 0)
        this.emitIfNotClosed({ changes: { ...files, ...this.viewModel.changes } });
    });
    if (this.#earlierSave) void this.waitForEarlierSave(this.#earlierSave);
  }

  /** Not while it is saved: the page closes then, and what came meanwhile would be gone. */
  readonly change = (changed: Changes) => {
    if (!this.viewModel.isSaving) this.note(changed);
  };

  /** As `change`, but also while it is saved: for what the saving presenter itself finds out. */
  protected note(changed: Changes) {
    if (this.isClosed) return;
    const changes = { ...this.viewModel.changes, ...changed };
    this.#kept.keep(changes, changed);
    this.emitIfNotClosed({ changes });
    // What was only tried and put back would undo, at the next time, what has been changed elsewhere since.
    if (!this.isBegun) this.forget();
  }

  readonly forget = () => this.#kept.clear();

  /** Whether it says anything else than what the back end has. */
  protected get isBegun() {
    return true;
  }

  /** Runs one request at a time. */
  protected async saveOnce<Answer extends Result<unknown, unknown>>(send: () => Promise<Answer>) {
    if (this.viewModel.isSaving) return undefined;
    this.emitIfNotClosed({ isSaving: true });
    const sending = send();
    const saves = locate(SavesOnTheirWay).set(this.#place, sending);
    const answer = await sending;
    saves.delete(this.#place);
    if ('value' in answer) this.forget();
    this.emitIfNotClosed({ isSaving: false });
    return answer;
  }

  /** Sent again, what is new would be there twice. Answers what has been saved. */
  protected async waitForEarlierSave(save = locate(SavesOnTheirWay).get(this.#place)) {
    if (!save) return undefined;
    this.emitIfNotClosed({ isSaving: true });
    const answer = await save;
    const isSaved = 'value' in answer;
    this.emitIfNotClosed({ isSaving: false, ...(isSaved && { changes: {} as Changes }) });
    return isSaved ? answer.value : undefined;
  }
}
