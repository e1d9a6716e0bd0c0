import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { SearchedList } from '../../../../core/lists/SearchedList';
import type { Person } from '../../../../core/session/person';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { FollowStore } from '../../domain/FollowStore';
import { followUser } from '../../domain/followUser';
import { openUserProfile } from '../../domain/openUserProfile';
import { searchFollowers } from '../../domain/searchUsers';

export class FollowersPresenter extends Presenter<object> {
  readonly people: SearchedList<Person, unknown>;

  constructor(userId: Id) {
    super({});
    this.people = new SearchedList((text, cursor) => withFailureSheet(searchFollowers(userId, text, cursor)));
  }

  override start() {
    this.onClose(locate(FollowStore).retain(() => this.people.state.value.list.items.map(({ id }) => id)));
  }

  readonly follow = (userId: Id, shouldFollow: boolean) =>
    void withFailureSheet(followUser(userId, shouldFollow));

  /** Reloads the list afterwards: a follower who was blocked on their profile is no longer in it. */
  readonly openPerson = async (userId: Id) => {
    await openUserProfile(userId);
    if (!this.isClosed) void this.people.refresh();
  };
}
