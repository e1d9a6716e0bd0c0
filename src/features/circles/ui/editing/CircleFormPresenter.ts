import type { OperationFailure } from '../../../../core/failure';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Result } from '../../../../core/result';
import { FormPresenter } from '../../../../core/state/FormPresenter';
import { displayableCircleFailure } from '../../domain/changeCircle';
import type { CircleChanges } from '../../domain/circleChanges';

/** Base class for the forms that create or edit a circle. */
export abstract class CircleFormPresenter extends FormPresenter<CircleChanges> {
  protected saveCircle<SaveResult extends Result<OperationFailure, unknown>>(
    send: () => Promise<SaveResult>,
  ) {
    return this.saveOnce(() => withFailureSheet<SaveResult>(send(), displayableCircleFailure));
  }
}
