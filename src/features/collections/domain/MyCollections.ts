import { notLoadedYet, PagedLoader, type PagedState } from '../../../core/PagedLoader';
import type { CursorInput, Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { locate } from '../../../dependency_injection/locator';
import { getCollections } from '../data/collectionsRepository';
import type { Collection } from './collection';

const myId = () => locate(UserStore).value.user.id;

/** Those that a post can be sorted into. */
export const loadMadeCollections = (cursor: CursorInput) => getCollections(myId(), cursor, false);

/** All that the signed-in person has collected, as their profile shows it. Its pages stand at once when they open again. */
export class MyCollections {
  readonly state = new ObservableStore<PagedState<Collection>>(notLoadedYet);
  readonly #loader = new PagedLoader({
    read: () => this.state.value,
    write: (state) => this.state.publish(state),
    fetch: (cursor) => getCollections(myId(), cursor, true),
  });

  readonly loadMore = () => this.#loader.loadNextPage();
  readonly reload = () => this.#loader.reload();

  /** Reads again what is there, without a sign of it. */
  readonly refresh = () => this.#loader.refresh();

  remove(collectionId: Id) {
    const { list, status } = this.state.value;
    const items = list.items.filter(({ id }) => id !== collectionId);
    this.state.publish({ list: { ...list, items }, status });
    // What is on its way was asked for before.
    void this.refresh();
  }
}
