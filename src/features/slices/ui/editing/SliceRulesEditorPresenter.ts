import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { FormPresenter } from '../../../../core/state/FormPresenter';
import { changeSlice, displayableSliceFailure, withoutUnchangedSliceValues } from '../../domain/changeSlice';
import type { SliceChanges } from '../../domain/sliceChanges';

export class SliceRulesEditorPresenter extends FormPresenter<SliceChanges> {
  readonly #sliceId: Id;
  readonly #closePage: () => void;

  constructor(sliceId: Id, closePage: () => void) {
    super(`rules of the slice ${sliceId}`);
    this.#sliceId = sliceId;
    this.#closePage = closePage;
  }

  readonly save = async () => {
    const result = await this.saveOnce(() =>
      withFailureSheet(
        changeSlice(this.#sliceId, this.unsavedChanges(this.viewModel.changes)),
        displayableSliceFailure,
      ),
    );
    if (result && 'value' in result) this.#closePage();
  };

  protected override unsavedChanges(changes: SliceChanges) {
    return withoutUnchangedSliceValues(this.#sliceId, changes);
  }
}
