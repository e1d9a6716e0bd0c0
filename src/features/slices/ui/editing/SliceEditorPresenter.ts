import type { OperationFailure } from '../../../../core/failure';
import { newRequestId } from '../../../../core/graphql/newRequestId';
import { frontPageKey, replacePage } from '../../../../core/navigation/navigation';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import type { Result } from '../../../../core/result';
import { FormPresenter } from '../../../../core/state/FormPresenter';
import { locate } from '../../../../dependency_injection/locator';
import { CircleStore } from '../../../circles/domain/CircleStore';
import { pickValidImage } from '../../../media/ui/shared/pickImage';
import {
  changeSlice,
  displayableSliceFailure,
  createSlice,
  withoutUnchangedSliceValues,
} from '../../domain/changeSlice';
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
  #lastAttempt?: { readonly changes: SliceChanges; readonly requestId: Id };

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
      const picture = await pickValidImage();
      return picture && { picture };
    });

  readonly save = async () => {
    const { circleId, sliceId } = this.#target;
    const pageKey = frontPageKey();
    const result = await this.saveOnce(() => {
      const { changes } = this.viewModel;
      if (this.#lastAttempt?.changes !== changes) this.#lastAttempt = { changes, requestId: newRequestId() };
      const { requestId } = this.#lastAttempt;
      const request: Promise<Result<OperationFailure, Id>> = sliceId
        ? changeSlice(sliceId, this.unsavedChanges(changes))
        : createSlice(circleId, changes, requestId);
      return withFailureSheet(request, displayableSliceFailure);
    });
    if (!result || 'failure' in result || this.isClosed) return;
    if (sliceId || frontPageKey() !== pageKey) this.#closePage();
    else replacePage('SliceDetails', { sliceId: result.value });
  };

  protected override unsavedChanges(changes: SliceChanges) {
    return withoutUnchangedSliceValues(this.#target.sliceId, changes);
  }
}
