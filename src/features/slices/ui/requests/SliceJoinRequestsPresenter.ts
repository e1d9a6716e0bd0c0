import { outlastDoubleTap } from '../../../../core/outlastDoubleTap';
import { tellBySheet } from '../../../../core/overlays/tellFailure';
import type { Id } from '../../../../core/paging';
import { SearchedList } from '../../../../core/lists/SearchedList';
import { Presenter } from '../../../../core/state/Presenter';
import { letIntoSlice } from '../../domain/joinSlice';
import { findInSlice } from '../../domain/loadSliceMembers';

export class SliceJoinRequestsPresenter extends Presenter<object> {
  readonly requests;
  readonly #sliceId: Id;

  constructor(sliceId: Id) {
    super({});
    this.#sliceId = sliceId;
    this.requests = new SearchedList((text, cursor) =>
      tellBySheet(findInSlice(sliceId, 'requests', text, cursor)),
    );
  }

  readonly approve = async (userId: Id) => {
    const answer = await outlastDoubleTap(tellBySheet(letIntoSlice(this.#sliceId, userId)));
    if ('value' in answer) this.requests.changeItems((all) => all.filter(({ user }) => user.id !== userId));
  };
}
