import { openPage, frontPageKey } from '../../../../core/navigation/navigation';
import { openSheet } from '../../../../core/overlays/overlays';
import { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import type { Result } from '../../../../core/result';
import { SearchedList } from '../../../../core/lists/SearchedList';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { CircleStore } from '../../../circles/domain/CircleStore';
import { loadCirclesForPod, type PodPurpose } from '../../../circles/domain/loadCircles';
import { enablePodInCircle } from '../../domain/enablePodInCircle';
import { launchPod } from '../../domain/launchPod';
import type { PreviewPodTab } from '../../domain/pod';
import { PodStore } from '../../domain/PodStore';
import { PodAddedSheet } from './PodAddedSheet';

interface PodCirclePickerViewModel {
  readonly search: string;
  readonly tab: PreviewPodTab;
  /** The circle for which a request is in flight. */
  readonly busyId?: Id;
}

export class PodCirclePickerPresenter extends Presenter<PodCirclePickerViewModel> {
  readonly #podId: Id;
  readonly circles: Record<PreviewPodTab, SearchedList<Id, unknown>>;

  constructor(podId: Id, tab: PreviewPodTab) {
    super({ search: '', tab });
    this.#podId = podId;
    const createList = (kind: PodPurpose) =>
      new SearchedList<Id, unknown>(
        (text, cursor) => withFailureSheet(loadCirclesForPod(kind, podId, text, cursor)),
        // Fills whole rows of the grid, which has three columns.
        { pageSize: 51 },
      );
    this.circles = { launch: createList('LaunchingPod'), addToCircles: createList('EnablingPod') };
  }

  override start() {
    for (const { state, cancelPendingSearch } of this.#lists) {
      this.onClose(cancelPendingSearch);
      this.onClose(locate(CircleStore).retain(() => state.value.list.items));
    }
  }

  readonly search = (search: string) => {
    this.emitIfNotClosed({ search });
    for (const list of this.#lists) list.search(search);
  };

  readonly openTab = (tab: PreviewPodTab) => this.emitIfNotClosed({ tab });

  readonly launchInCircle = async (circleId: Id) => {
    const pod = locate(PodStore).get(this.#podId);
    const pageKey = frontPageKey();
    const result = pod && (await this.#sendForCircle(circleId, () => launchPod(pod, circleId)));
    if (result && frontPageKey() === pageKey)
      await openPage('PodWebView', { name: pod.name, address: result.value });
  };

  readonly addToCircle = async (circleId: Id) => {
    const circle = locate(CircleStore).get(circleId);
    if (!circle || !(await this.#sendForCircle(circleId, () => enablePodInCircle(this.#podId, circle))))
      return;
    const wantsToLaunch = await openSheet<true>((close) => (
      <PodAddedSheet podId={this.#podId} circle={circle} onClose={close} />
    ));
    for (const list of this.#lists) void list.reload();
    if (wantsToLaunch) await this.launchInCircle(circleId);
  };

  get #lists() {
    return Object.values(this.circles);
  }

  /** Ignores taps while a request is in flight. Returns undefined if it failed or the page was closed. */
  async #sendForCircle<Value>(busyId: Id, send: () => Promise<Result<unknown, Value>>) {
    if (this.viewModel.busyId !== undefined) return undefined;
    this.emitIfNotClosed({ busyId });
    const result = await withFailureSheet(send());
    this.emitIfNotClosed({ busyId: undefined });
    return 'value' in result && !this.isClosed ? result : undefined;
  }
}
