import { tellBySheet } from '../../../../core/overlays/tellFailure';
import type { OperationFailure } from '../../../../core/failure';
import type { Result } from '../../../../core/result';
import { Presenter } from '../../../../core/state/Presenter';
import { describeCircleFailure } from '../../domain/changeCircle';
import type { CircleChanges } from '../../domain/circleChanges';
import { KeptCircleChanges } from '../../domain/KeptCircleChanges';

interface CircleForm {
  readonly changes: CircleChanges;
  readonly isSaving: boolean;
}

/** Collects what somebody tells of a circle, and keeps it until the back end has it. */
export abstract class CircleFormPresenter extends Presenter<CircleForm> {
  readonly #kept: KeptCircleChanges;

  constructor(place: string, changes?: CircleChanges) {
    const kept = new KeptCircleChanges(place);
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

  readonly change = (changed: CircleChanges) => {
    if (this.isClosed) return;
    const changes = { ...this.viewModel.changes, ...changed };
    this.#kept.keep(changes, changed);
    this.emitIfNotClosed({ changes });
  };

  readonly forget = () => this.#kept.clear();

  /** Runs one request at a time. */
  protected async saveBy<Answer extends Result<OperationFailure, unknown>>(send: () => Promise<Answer>) {
    if (this.viewModel.isSaving) return undefined;
    this.emitIfNotClosed({ isSaving: true });
    const answer = await tellBySheet<Answer>(send(), describeCircleFailure);
    if ('value' in answer) this.forget();
    this.emitIfNotClosed({ isSaving: false });
    return answer;
  }
}
