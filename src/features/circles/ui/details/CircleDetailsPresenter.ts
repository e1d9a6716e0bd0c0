import { isFeatureEnabled } from '../../../../core/feature_flags/featureFlags';
import { problemOf, type Problem } from '../../../../core/graphql/problemOf';
import { openPage } from '../../../../core/navigation/navigation';
import { confirmAndRun } from '../../../../core/overlays/askToConfirm';
import { showActionSheet } from '../../../../core/overlays/showActionSheet';
import { showNotImplemented } from '../../../../core/overlays/showNotImplemented';
import { showRestriction } from '../../../../core/overlays/showRestriction';
import { withFailureSheet, withFailureToast } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { successOrNull } from '../../../../core/result';
import { Presenter } from '../../../../core/state/Presenter';
import { locate } from '../../../../dependency_injection/locator';
import { strings } from '../../../../localization/strings';
import { openChat } from '../../../chat/domain/openChat';
import { loadElection } from '../../../elections/domain/ElectionStore';
import { deletedPosts, deletePosts } from '../../../posts/domain/deletePosts';
import { openComposer } from '../../../posts/domain/openComposer';
import { PostSelection } from '../../../posts/domain/PostSelection';
import { prependPublishedPosts } from '../../../posts/domain/prependPublishedPosts';
import { openReport } from '../../../reports/domain/openReport';
import { getCircleSeedholders } from '../../../seeds/domain/getCircleSeedholders';
import type { Seedholder } from '../../../seeds/domain/seedHolding';
import type { CircleStats } from '../../domain/circleStats';
import { viewCircle } from '../../domain/viewCircle';
import type { Circle } from '../../domain/circle';
import { trackCircleEvent } from '../../domain/circleEvents';
import { CirclePosts } from '../../domain/CirclePosts';
import { mayPostSomething, maySeePosts } from '../../domain/circleRights';
import { CircleStore } from '../../domain/CircleStore';
import { displayableJoinFailure } from '../../domain/displayableJoinFailure';
import { joinCircle } from '../../domain/joinCircle';
import { loadCircle, getCircleStats } from '../../domain/loadCircles';
import { shareCircle } from '../../domain/shareCircle';
import { openCircleInfo } from '../info/openCircleInfo';
import { askToLeaveCircle } from '../shared/askToLeaveCircle';

interface CircleDetailsViewModel {
  /** Why the circle couldn't be loaded. */
  readonly problem?: Problem;
  /** Undefined while loading; null if loading failed. */
  readonly stats: CircleStats | null | undefined;
  readonly isGridMode: boolean;
  readonly seedholders: readonly Seedholder[];
}

/** The page of one circle. Shows stored data at once, and reloads it each time the page comes to the front. */
export class CircleDetailsPresenter extends Presenter<CircleDetailsViewModel> {
  readonly posts: CirclePosts;
  readonly selection = new PostSelection();
  readonly #circleId: Id;
  readonly closePage: () => void;
  #isViewed = false;
  #arePostsOpen = false;

  constructor(circleId: Id, closePage: () => void) {
    super({ stats: undefined, isGridMode: false, seedholders: [] });
    this.#circleId = circleId;
    this.closePage = closePage;
    this.posts = new CirclePosts(circleId);
  }

  override start() {
    this.onClose(
      prependPublishedPosts(this.posts, {
        circleId: this.#circleId,
        onPublished: this.#reloadCircleAndStats,
      }),
    );
    this.onClose(deletedPosts.subscribe(this.#reloadCircleAndStats));
  }

  /** Reloads the circle, which may have changed while another page was in front. */
  readonly onPageFocus = () => {
    this.#openPostsIfVisible();
    this.#reloadCircleAndStats();
  };

  readonly retry = () => {
    this.emitIfNotClosed({ problem: undefined });
    this.#reloadCircleAndStats();
  };

  readonly refresh = async () => {
    this.#reloadCircleAndStats();
    await withFailureSheet(this.posts.refresh());
  };

  readonly loadMorePosts = () => withFailureSheet(this.posts.loadMore());

  readonly toggleViewMode = () => {
    this.selection.clear();
    this.emitIfNotClosed({ isGridMode: !this.viewModel.isGridMode });
  };

  readonly join = async () => {
    await withFailureToast(joinCircle(this.#circleId), displayableJoinFailure);
    this.#openPostsIfVisible();
  };

  readonly post = () => {
    if (mayPostSomething(this.#circle)) return void openComposer(this.#circleId);
    const { postingRestricted: title, postingFunctionalitiesDisabled: message } = strings();
    showRestriction({ title, message });
  };

  readonly openSettings = () => void openPage('CircleSettings', { circleId: this.#circleId });

  readonly openInfo = () => void openCircleInfo(this.#circleId);

  readonly openChat = () => void openChat(this.#circle?.chatId ?? '', { page_name: 'circle_bottom_sheet' });

  readonly share = async () => {
    if (this.#circle) await shareCircle(this.#circle);
  };

  readonly showMore = () => {
    const texts = strings();
    const { role, iJoined } = this.#circle!;
    void showActionSheet([
      { label: texts.share, icon: 'assets/images/share.webp', action: this.share },
      {
        label: texts.reportAction,
        icon: 'assets/images/info_outlined.webp',
        action: () => openReport({ entityType: 'CIRCLE', entityId: this.#circleId }),
      },
      isFeatureEnabled('isMuteCircleEnabled') && {
        label: texts.mute,
        icon: 'assets/images/mute.webp',
        action: () => showNotImplemented(),
      },
      role !== 'DIRECTOR' &&
        (iJoined
          ? { label: texts.leaveCircle, icon: 'assets/images/logout.webp', action: this.#leave }
          : { label: texts.join, icon: 'assets/images/login.webp', action: this.join }),
    ]);
  };

  readonly deleteSelected = async () => {
    const selectedIds = this.selection.value;
    const { deleteAction, deletePostsConfirm, deletePostsCount } = strings();
    const isDeleted = await confirmAndRun({
      confirmLabel: deleteAction,
      title: deletePostsCount(selectedIds.length),
      text: deletePostsConfirm,
      act: () => deletePosts(selectedIds),
    });
    if (isDeleted !== undefined) this.selection.deselect(selectedIds);
  };

  get #circle(): Circle | undefined {
    return locate(CircleStore).get(this.#circleId);
  }

  readonly #leave = async () => {
    if (await askToLeaveCircle(this.#circleId)) this.closePage();
  };

  /** Loads the posts as soon as it is certain that the user may see them. */
  #openPostsIfVisible() {
    if (this.#arePostsOpen || this.isClosed || !maySeePosts(this.#circle)) return;
    this.#arePostsOpen = true;
    this.onClose(this.posts.open());
    // `open` has already started this load, so `loadMore` only waits for it.
    void this.posts.loadMore().then(() => {
      const governanceTimer = setTimeout(() => void this.#loadGovernance(), 1000);
      this.onClose(() => clearTimeout(governanceTimer));
    });
  }

  /** Not urgent: loads after the posts, and shows no errors. */
  readonly #loadGovernance = async () => {
    void loadElection(this.#circleId);
    const seedholders = successOrNull(await getCircleSeedholders(this.#circleId));
    if (seedholders) this.emitIfNotClosed({ seedholders });
  };

  /** Reloads the circle and its statistics: both include the number of posts. */
  readonly #reloadCircleAndStats = () => {
    void this.#loadStats();
    void this.#loadCircle();
  };

  async #loadStats() {
    const stats = successOrNull(await getCircleStats(this.#circleId));
    // If loading fails, keep the earlier ones.
    this.emitIfNotClosed({ stats: stats ?? this.viewModel.stats ?? null });
  }

  async #loadCircle() {
    const result = await loadCircle(this.#circleId);
    this.#openPostsIfVisible();
    if ('failure' in result) return this.emitIfNotClosed({ problem: problemOf(result.failure) });
    const circle = this.#circle;
    if (this.#isViewed || !circle) return;
    this.#isViewed = true;
    void viewCircle(this.#circleId);
    trackCircleEvent('Circle Viewed', circle, { users_role: circle.roles.roles.map(({ name }) => name) });
  }
}
