import { untilPicked } from '../device/isPicking';
import { KeptChanges } from '../files/KeptChanges';
import { onItsWay, sendOnce } from '../graphql/sendOnce';
import type { Result } from '../result';
import { Presenter } from './Presenter';

interface Form<Changes> {
  /** What is left out stays as it is. */
  readonly changes: Changes;
  readonly isSaving: boolean;
}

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
    this.#earlierSave = changes ? undefined : onItsWay(place);
  }

  override start() {
    void this.#kept.readFiles().then((files) => {
      // What was chosen meanwhile is newer.
      if (Object.keys(files).length > 0)
        this.emitIfNotClosed({ changes: { ...files, ...this.viewModel.changes } });
    });
    if (this.#earlierSave) void this.waitForEarlierSave(this.#earlierSave);
  }

  /** Not while it is on its way: the page closes then, and what came meanwhile would be gone. */
  readonly change = (changed: Changes) => {
    if (!onItsWay(this.#place)) this.note(changed);
  };

  /** As `change`, but also while it is saved: for what the saving presenter itself finds out. */
  protected note(changed: Changes) {
    if (this.isClosed) return;
    const changes = { ...this.viewModel.changes, ...changed };
    this.#kept.keep(this.realChanges(changes), changed);
    this.emitIfNotClosed({ changes });
  }

  readonly forget = () => this.#kept.clear();

  /** Leaves out what is so already: only tried and put back, it would undo what is changed elsewhere before it is saved. */
  protected realChanges(changes: Changes): Partial<Changes> {
    return changes;
  }

  /** Runs one request at a time. `send` reads the changes: a photo that was chosen, and still comes, belongs to them. */
  protected async saveOnce<Answer extends Result<unknown, unknown>>(send: () => Promise<Answer>) {
    if (this.viewModel.isSaving) return undefined;
    this.emitIfNotClosed({ isSaving: true });
    await untilPicked();
    const answer = await sendOnce(this.#place, send);
    if ('value' in answer) this.forget();
    this.emitIfNotClosed({ isSaving: false });
    return answer;
  }

  /** Sent again, what is new would be there twice. Answers what has been saved. */
  protected async waitForEarlierSave(save = onItsWay<Result<unknown, unknown>>(this.#place)) {
    if (!save) return undefined;
    this.emitIfNotClosed({ isSaving: true });
    const answer = await save;
    const isSaved = 'value' in answer;
    this.emitIfNotClosed({ isSaving: false, ...(isSaved && { changes: {} as Changes }) });
    return isSaved ? answer.value : undefined;
  }
}
