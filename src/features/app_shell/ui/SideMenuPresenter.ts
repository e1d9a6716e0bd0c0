import { notLoadedYet, PagedLoader, type PagedState } from '../../../core/lists/PagedLoader';
import { firstPage, type Id } from '../../../core/paging';
import { openPage } from '../../../core/navigation/navigation';
import { showFailureSheet } from '../../../core/overlays/overlays';
import { Presenter } from '../../../core/state/Presenter';
import { locate } from '../../../dependency_injection/locator';
import { joinedCircles } from '../../circles/domain/joinCircle';
import { loadLastViewedCircles, loadMyCircles } from '../../circles/domain/loadCircles';
import { openCircleDetails } from '../../circles/domain/openCircleDetails';
import { openCircleCreation } from '../../circles/domain/openCircleCreation';
import { CircleStore } from '../../circles/domain/CircleStore';
import { loadMyFollowCounts, refreshMyProfile } from '../../profiles/domain/loadUser';
import { SideMenuStore } from '../domain/SideMenuStore';

interface SideMenuViewModel {
  /** The last three circles that the user has visited. */
  readonly recentCircles: PagedState<Id>;
  readonly myCircles: PagedState<Id>;
  readonly followers: number;
  readonly following: number;
}

/** Loads the content of the side menu. During a refresh, the old content stays visible. */
export class SideMenuPresenter extends Presenter<SideMenuViewModel> {
  readonly #recentCircles = new PagedLoader({
    read: () => this.viewModel.recentCircles,
    write: (recentCircles) => this.emitIfNotClosed({ recentCircles }),
    fetch: () => loadLastViewedCircles(firstPage(3)),
  });
  readonly #myCircles = new PagedLoader({
    read: () => this.viewModel.myCircles,
    write: (myCircles) => this.emitIfNotClosed({ myCircles }),
    fetch: loadMyCircles,
  });

  constructor() {
    super({ recentCircles: notLoadedYet, myCircles: notLoadedYet, followers: 0, following: 0 });
  }

  override start() {
    this.onClose(
      joinedCircles.subscribe(() => locate(SideMenuStore).value && void this.#myCircles.refresh()),
    );
    this.onClose(
      locate(CircleStore).retain(() => [
        ...this.viewModel.recentCircles.list.items,
        ...this.viewModel.myCircles.list.items,
      ]),
    );
  }

  readonly refresh = async () => {
    void refreshMyProfile();
    void this.#refreshCounts();
    await this.#showFailures(this.#recentCircles.refresh(), this.#myCircles.refresh());
  };

  readonly reloadRecentCircles = () => this.#showFailures(this.#recentCircles.reload());

  readonly openCircle = openCircleDetails;
  readonly openRecentCircles = () => openPage('RecentCircles');
  readonly createCircle = () => openCircleCreation();

  readonly loadMoreMyCircles = () => this.#myCircles.loadNextPage();

  /** Shows a single error message, even if several lists fail to load. */
  async #showFailures(...loads: Promise<object>[]) {
    const results = await Promise.all(loads);
    if (!this.isClosed && results.some((result) => 'failure' in result)) void showFailureSheet();
  }

  async #refreshCounts() {
    const { followers, following } = await loadMyFollowCounts();
    this.emitIfNotClosed({
      followers: followers ?? this.viewModel.followers,
      following: following ?? this.viewModel.following,
    });
  }
}
