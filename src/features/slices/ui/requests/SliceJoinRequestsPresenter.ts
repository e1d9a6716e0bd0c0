import { waitOutDoubleTap } from '../../../../core/waitOutDoubleTap';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { SearchedList } from '../../../../core/lists/SearchedList';
import { Presenter } from '../../../../core/state/Presenter';
import { approveJoinRequest } from '../../domain/joinSlice';
import { searchSliceMembers } from '../../domain/loadSliceMembers';

export class SliceJoinRequestsPresenter extends Presenter<object> {
  readonly requests;
  readonly #sliceId: Id;

  constructor(sliceId: Id) {
    super({});
    this.#sliceId = sliceId;
    this.requests = new SearchedList((text, cursor) =>
      withFailureSheet(searchSliceMembers(sliceId, 'requests', text, cursor)),
    );
  }

  readonly approve = async (userId: Id) => {
    const result = await waitOutDoubleTap(withFailureSheet(approveJoinRequest(this.#sliceId, userId)));
    if ('value' in result)
      this.requests.changeItems((requests) => requests.filter(({ user }) => user.id !== userId));
  };
}
