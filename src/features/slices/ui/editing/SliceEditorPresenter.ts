import type { OperationFailure } from '../../../../core/failure';
import { newRequestId } from '../../../../core/graphql/newRequestId';
import { frontPageKey, replacePage } from '../../../../core/navigation/navigation';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import type { Result } from '../../../../core/result';
import { FormPresenter } from '../../../../core/state/FormPresenter';
import { locate } from '../../../../dependency_injection/locator';
import { CircleStore } from '../../../circles/domain/CircleStore';
import { pickFittingImage } from '../../../media/ui/shared/pickImage';
import { changeSlice, displayableSliceFailure, makeSlice, realSliceChanges } from '../../domain/changeSlice';
import type { SliceChanges } from '../../domain/sliceChanges';

interface Target {
  readonly circleId: Id;
  readonly sliceId?: Id;
}

/** Creates or edits a slice. After a new slice is created, its page opens. */
export class SliceEditorPresenter extends FormPresenter<SliceChanges> {
  readonly #target: Target;
  readonly #closePage: () => void;
  /** The last attempt. Sending the same changes again uses the same request id, so that no duplicate is created. */
  #sent?: { readonly changes: SliceChanges; readonly requestId: Id };

  constructor(target: Target, closePage: () => void) {
    super(target.sliceId ? `slice ${target.sliceId}` : `new slice in ${target.circleId}`);
    this.#target = target;
    this.#closePage = closePage;
  }

  override start() {
    super.start();
    // The title shows the circle's name.
    if (!locate(CircleStore).get(this.#target.circleId)) void locate(CircleStore).load(this.#target.circleId);
  }

  readonly pickPicture = () =>
    this.choose(async () => {
      const picture = await pickFittingImage();
      return picture && { picture };
    });

  readonly save = async () => {
    const { circleId, sliceId } = this.#target;
    const here = frontPageKey();
    const answer = await this.saveOnce(() => {
      const { changes } = this.viewModel;
      if (this.#sent?.changes !== changes) this.#sent = { changes, requestId: newRequestId() };
      const { requestId } = this.#sent;
      const saved: Promise<Result<OperationFailure, Id>> = sliceId
        ? changeSlice(sliceId, this.unsavedChanges(changes))
        : makeSlice(circleId, changes, requestId);
      return withFailureSheet(saved, displayableSliceFailure);
    });
    if (!answer || 'failure' in answer || this.isClosed) return;
    if (sliceId || frontPageKey() !== here) this.#closePage();
    else replacePage('SliceDetails', { sliceId: answer.value });
  };

  protected override unsavedChanges(changes: SliceChanges) {
    return realSliceChanges(this.#target.sliceId, changes);
  }
}
