import { notLoadedYet, PagedLoader, type PagedState } from '../../../core/lists/PagedLoader';
import type { Id } from '../../../core/paging';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { getCollections } from '../data/collectionsRepository';
import type { Collection } from './collection';

/** The collections of a user that are visible to the signed-in user. */
export class UserCollections {
  readonly state = new ObservableStore<PagedState<Collection>>(notLoadedYet);
  readonly #loader: PagedLoader<Collection, unknown>;

  constructor(getOwnerId: () => Id) {
    this.#loader = new PagedLoader({
      read: () => this.state.value,
      write: (state) => this.state.publish(state),
      fetch: (cursor) => getCollections(getOwnerId(), cursor, true),
    });
  }

  readonly loadMore = () => this.#loader.loadNextPage();
  readonly reload = () => this.#loader.reload();

  /** Reloads the loaded collections without a loading indicator. */
  readonly refresh = () => this.#loader.refresh();
}
