import type { CursorInput, Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { locate } from '../../../dependency_injection/locator';
import { getCollections } from '../data/collectionsRepository';
import { UserCollections } from './UserCollections';

const myId = () => locate(UserStore).value.user.id;

/** Those that a post can be sorted into. */
export const loadMadeCollections = (cursor: CursorInput) => getCollections(myId(), cursor, false);

/** All that the signed-in person has collected, as their profile shows it. Its pages stand at once when they open again. */
export class MyCollections extends UserCollections {
  constructor() {
    super(myId);
  }

  remove(collectionId: Id) {
    const { list, status } = this.state.value;
    const items = list.items.filter(({ id }) => id !== collectionId);
    this.state.publish({ list: { ...list, items }, status });
    // What is on its way was asked for before.
    void this.refresh();
  }
}
