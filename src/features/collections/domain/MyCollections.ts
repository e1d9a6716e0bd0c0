import type { CursorInput, Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { getCollections } from '../data/collectionsRepository';
import { UserCollections } from './UserCollections';

const getMyId = () => locate(UserStore).value.user.id;

/** Loads the collections that the user has created, to which a post can be added. */
export const loadCreatedCollections = (cursor: CursorInput) => getCollections(getMyId(), cursor, false);

/** All collections of the signed-in user, as shown on their profile. Kept in memory to show them at once next time. */
export class MyCollections extends UserCollections {
  constructor() {
    super(getMyId);
  }

  remove(collectionId: Id) {
    const { list, status } = this.state.value;
    const items = list.items.filter(({ id }) => id !== collectionId);
    this.state.publish({ list: { ...list, items }, status });
    // A response in flight may still contain the removed collection: discard it and load again.
    void this.refresh();
  }
}
