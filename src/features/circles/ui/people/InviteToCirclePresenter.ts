import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { SearchedList } from '../../../../core/lists/SearchedList';
import type { Person } from '../../../../core/session/person';
import { Presenter } from '../../../../core/state/Presenter';
import { inviteToCircle, searchNonMemberUsers } from '../../domain/inviteToCircle';

export class InviteToCirclePresenter extends Presenter<{ readonly invitedIds: readonly Id[] }> {
  readonly #circleId: Id;
  readonly people = new SearchedList((text, cursor) => searchNonMemberUsers(this.#circleId, text, cursor));

  constructor(circleId: Id) {
    super({ invitedIds: [] });
    this.#circleId = circleId;
  }

  readonly invite = async ({ id }: Person) => {
    const result = await withFailureSheet(inviteToCircle(this.#circleId, id));
    if ('value' in result) this.emitIfNotClosed({ invitedIds: [...this.viewModel.invitedIds, id] });
  };
}
