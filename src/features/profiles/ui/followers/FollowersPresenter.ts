import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { SearchedList } from '../../../../core/lists/SearchedList';
import type { Person } from '../../../../core/session/person';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { blockChanges } from '../../domain/blockUser';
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
    // A follower who was blocked on their profile is no longer in the list.
    this.onClose(blockChanges.subscribe(() => void this.people.refresh()));
  }

  readonly follow = (userId: Id, shouldFollow: boolean) =>
    void withFailureSheet(followUser(userId, shouldFollow));

  /** Reloads the list afterwards: the signed-in user may have changed their own name or picture. */
  readonly openPerson = async (userId: Id) => {
    await openUserProfile(userId);
    if (!this.isClosed) void this.people.refresh();
  };
}
