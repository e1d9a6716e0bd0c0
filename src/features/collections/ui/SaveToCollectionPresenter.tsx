import { notLoadedYet, PagedLoader, type PagedState } from '../../../core/lists/PagedLoader';
import { openSheet } from '../../../core/overlays/overlays';
import { withFailureSheet } from '../../../core/overlays/withFailureMessage';
import type { Id } from '../../../core/paging';
import { mapSuccess } from '../../../core/result';
import { Presenter } from '../../../core/state/Presenter';
import { addPostToCollection } from '../domain/changeCollections';
import type { Collection } from '../domain/collection';
import { loadCreatedCollections } from '../domain/MyCollections';
import { CreateCollectionSheet } from './CreateCollectionSheet';

interface SaveToCollectionViewModel {
  readonly collections: PagedState<Collection>;
  /** The id of the collection to which the post is being added, else "". */
  readonly chosenId: Id;
}

export class SaveToCollectionPresenter extends Presenter<SaveToCollectionViewModel> {
  readonly #postId: Id;
  readonly #close: () => void;
  readonly #loader = new PagedLoader({
    read: () => this.viewModel.collections,
    write: (collections) => this.emitIfNotClosed({ collections }),
    fetch: (cursor) =>
      // A collection created while the page was loading is already in the list.
      mapSuccess(loadCreatedCollections(cursor), (page) => {
        const listedIds = this.viewModel.collections.list.items.map(({ id }) => id);
        return { ...page, items: page.items.filter(({ id }) => !listedIds.includes(id)) };
      }),
  });

  constructor(postId: Id, close: () => void) {
    super({ collections: notLoadedYet, chosenId: '' });
    this.#postId = postId;
    this.#close = close;
  }

  readonly loadMore = () => this.#loader.loadNextPage();

  readonly choose = async ({ id }: Collection) => {
    if (this.viewModel.chosenId) return;
    this.emitIfNotClosed({ chosenId: id });
    const result = await withFailureSheet(addPostToCollection(id, this.#postId));
    this.emitIfNotClosed({ chosenId: '' });
    if ('value' in result) this.#close();
  };

  readonly create = async () => {
    const newCollection = await openSheet<Collection>((close) => <CreateCollectionSheet onClose={close} />);
    if (!newCollection) return;
    const { list, status } = this.viewModel.collections;
    const items = [newCollection, ...list.items.filter(({ id }) => id !== newCollection.id)];
    this.emitIfNotClosed({ collections: { list: { ...list, items }, status } });
  };
}
