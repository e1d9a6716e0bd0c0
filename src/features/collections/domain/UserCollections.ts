import { notLoadedYet, PagedLoader, type PagedState } from '../../../core/lists/PagedLoader';
import type { Id } from '../../../core/paging';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { getCollections } from '../data/collectionsRepository';
import type { Collection } from './collection';

/** What somebody has collected, as far as they show it. */
export class UserCollections {
  readonly state = new ObservableStore<PagedState<Collection>>(notLoadedYet());
  readonly #loader: PagedLoader<Collection, unknown>;

  constructor(idOfOwner: () => Id) {
    this.#loader = new PagedLoader({
      read: () => this.state.value,
      write: (state) => this.state.publish(state),
      fetch: (cursor) => getCollections(idOfOwner(), cursor, true),
    });
  }

  readonly loadMore = () => this.#loader.loadNextPage();
  readonly reload = () => this.#loader.reload();

  /** Reads again what is there, without a sign of it. */
  readonly refresh = () => this.#loader.refresh();
}
