import { notLoadedYet, PagedLoader, type PagedState } from '../../../core/lists/PagedLoader';
import { withFailureSheet } from '../../../core/overlays/withFailureMessage';
import type { Id } from '../../../core/paging';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { CircleStore } from '../domain/CircleStore';
import { loadLastViewedCircles } from '../domain/loadCircles';
import { openCircleDetails } from '../domain/openCircleDetails';

interface RecentCirclesViewModel {
  readonly circles: PagedState<Id>;
}

export class RecentCirclesPresenter extends Presenter<RecentCirclesViewModel> {
  readonly #circles = new PagedLoader({
    read: () => this.viewModel.circles,
    write: (circles) => this.emitIfNotClosed({ circles }),
    fetch: loadLastViewedCircles,
  });

  constructor() {
    super({ circles: notLoadedYet });
  }

  override start() {
    this.onClose(locate(CircleStore).retain(() => this.viewModel.circles.list.items));
  }

  readonly loadMore = () => withFailureSheet(this.#circles.loadNextPage());

  /** Reloads the list afterwards, because the opened circle is now the first one. */
  readonly open = async (circleId: Id) => {
    await openCircleDetails(circleId);
    if (!this.isClosed) await withFailureSheet(this.#circles.refresh());
  };
}
