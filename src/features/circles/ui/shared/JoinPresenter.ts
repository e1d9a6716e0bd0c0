import { withFailureToast } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import { displayableJoinFailure } from '../../domain/displayableJoinFailure';
import { joinCircle } from '../../domain/joinCircle';

/** For a "join" button outside of the circle's own page. */
export class JoinPresenter extends Presenter<object> {
  constructor() {
    super({});
  }

  readonly join = (circleId: Id) => withFailureToast(joinCircle(circleId), displayableJoinFailure);
}
