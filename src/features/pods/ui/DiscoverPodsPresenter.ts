import { openPage } from '../../../core/navigation/navigation';
import { withFailureSheet } from '../../../core/overlays/withFailureMessage';
import { notLoadedYet, PagedLoader, type PagedState } from '../../../core/lists/PagedLoader';
import type { Id } from '../../../core/paging';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { searchPods, loadTrendingPods } from '../domain/loadPods';
import { PodStore } from '../domain/PodStore';

interface DiscoverPodsViewModel {
  readonly trendingPods: PagedState<Id>;
  readonly newPods: PagedState<Id>;
}

export class DiscoverPodsPresenter extends Presenter<DiscoverPodsViewModel> {
  readonly #trendingPods = new PagedLoader({
    read: () => this.viewModel.trendingPods,
    write: (trendingPods) => this.emitIfNotClosed({ trendingPods }),
    fetch: loadTrendingPods,
    idOf: (id) => id,
  });
  readonly #newPods = new PagedLoader({
    read: () => this.viewModel.newPods,
    write: (newPods) => this.emitIfNotClosed({ newPods }),
    fetch: (cursor) => searchPods({ orderBy: 'ByCreatedAt' }, cursor),
  });

  constructor() {
    super({ trendingPods: notLoadedYet, newPods: notLoadedYet });
  }

  override start() {
    const getShownIds = () => {
      const { trendingPods, newPods } = this.viewModel;
      return [...trendingPods.list.items, ...newPods.list.items];
    };
    this.onClose(locate(PodStore).retain(getShownIds));
    this.loadTrendingPods();
    this.loadNewPods();
  }

  readonly loadTrendingPods = () => void withFailureSheet(this.#trendingPods.loadNextPage());

  readonly loadNewPods = () => void withFailureSheet(this.#newPods.loadNextPage());

  readonly openCategories = () => void openPage('PodsCategories');
}
