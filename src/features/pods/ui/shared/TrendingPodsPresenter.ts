import { openPage } from '../../../../core/navigation/navigation';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import { notLoadedYet, PagedLoader, type PagedState } from '../../../../core/lists/PagedLoader';
import type { Id } from '../../../../core/paging';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { trackDiscovery } from '../../../discover/domain/trackDiscovery';
import { loadCirclePods } from '../../domain/loadPods';
import { PodStore } from '../../domain/PodStore';
import { openPodDetails } from '../details/openPodDetails';

export class TrendingPodsPresenter extends Presenter<{ readonly pods: PagedState<Id> }> {
  readonly #pods = new PagedLoader({
    read: () => this.viewModel.pods,
    write: (pods) => this.emitIfNotClosed({ pods }),
    fetch: loadCirclePods,
    idOf: (id) => id,
  });

  constructor() {
    super({ pods: notLoadedYet });
  }

  override start() {
    this.onClose(locate(PodStore).retain(() => this.viewModel.pods.list.items));
    this.loadMore();
  }

  readonly loadMore = () => void withFailureSheet(this.#pods.loadNextPage());

  readonly viewAll = () => {
    trackDiscovery.viewAll('pods');
    void openPage('DiscoverPods');
  };

  readonly open = (podId: Id) => {
    trackDiscovery.pod(podId);
    void openPodDetails(podId);
  };
}
