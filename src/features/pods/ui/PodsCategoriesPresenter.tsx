import { OptionListSheet } from 'ombrel_ui_components/src/sheets/OptionListSheet';
import { notLoadedYet, PagedLoader, type PagedState } from '../../../core/lists/PagedLoader';
import { openPage } from '../../../core/navigation/navigation';
import { openSheet } from '../../../core/overlays/overlays';
import { shareOrCopy } from '../../../core/overlays/shareOrCopy';
import { withFailureSheet } from '../../../core/overlays/withFailureMessage';
import type { Id } from '../../../core/paging';
import { successOrNull } from '../../../core/result';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { strings } from '../../../localization/strings';
import { searchPods, getPodTags, type AppOrder } from '../domain/loadPods';
import type { Pod, PodTag } from '../domain/pod';
import { PodStore } from '../domain/PodStore';
import { podsSortOrderLabels } from './podsSortOrderLabels';

interface PodsCategoriesViewModel {
  readonly tags: readonly PodTag[];
  readonly selectedTags: readonly Id[];
  readonly sort: AppOrder;
  readonly pods: PagedState<Id>;
}

export class PodsCategoriesPresenter extends Presenter<PodsCategoriesViewModel> {
  readonly #pods = new PagedLoader({
    read: () => this.viewModel.pods,
    write: (pods) => this.emitIfNotClosed({ pods }),
    fetch: (cursor) => {
      const { selectedTags, sort } = this.viewModel;
      return searchPods({ tagIds: selectedTags, orderBy: sort }, cursor);
    },
    idOf: (id) => id,
  });

  constructor() {
    super({ tags: [], selectedTags: [], sort: 'ByCreatedAt', pods: notLoadedYet });
  }

  override start() {
    this.onClose(locate(PodStore).retain(() => this.viewModel.pods.list.items));
    void this.#loadTags();
  }

  readonly loadMore = () => withFailureSheet(this.#pods.loadNextPage());

  readonly toggleTag = ({ id }: PodTag) => {
    const { selectedTags } = this.viewModel;
    const others = selectedTags.filter((tagId) => tagId !== id);
    this.emitIfNotClosed({
      selectedTags: others.length < selectedTags.length ? others : [...selectedTags, id],
    });
    void this.#applyFilter();
  };

  readonly pickSortOrder = async () => {
    const labels = podsSortOrderLabels(strings());
    const sort = await openSheet<AppOrder>((close) => (
      <OptionListSheet
        title={strings().sortPodsBy}
        options={[
          { id: 'ByScore', label: labels.ByScore },
          { id: 'ByCreatedAt', label: labels.ByCreatedAt },
        ]}
        selectedId={this.viewModel.sort}
        onSelect={close}
        onCancel={() => close()}
      />
    ));
    if (!sort || sort === this.viewModel.sort) return;
    this.emitIfNotClosed({ sort });
    await this.#applyFilter();
  };

  readonly view = ({ id }: Pod) => void openPage('PodCirclePicker', { podId: id, tab: 'launch' });

  readonly addToCircle = ({ id }: Pod) =>
    void openPage('PodCirclePicker', { podId: id, tab: 'addToCircles' });

  readonly share = ({ url }: Pod) => void shareOrCopy(url);

  /** Replaces the pods after a filter change. If this fails, clears the old ones, so that the list loads again. */
  async #applyFilter() {
    const result = await withFailureSheet(this.#pods.reload());
    if ('failure' in result) this.emitIfNotClosed({ pods: notLoadedYet });
  }

  /** Shows no error on failure, because the list works without tags. */
  async #loadTags() {
    const tags = successOrNull(await getPodTags());
    if (tags) this.emitIfNotClosed({ tags });
  }
}
