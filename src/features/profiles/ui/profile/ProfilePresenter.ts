import { logChange, logTap } from '../../../../core/analytics/events';
import { isFeatureEnabled } from '../../../../core/feature_flags/featureFlags';
import type { withFailureSheet } from '../../../../core/overlays/withFailureMessage';
import type { Id } from '../../../../core/paging';
import { successOrNull, type Result } from '../../../../core/result';
import { Presenter } from '../../../../core/state/Presenter';
import type { UserCollections } from '../../../collections/domain/UserCollections';
import { openComment } from '../../../comments/domain/openComment';
import type { PlaceInThread } from '../../../comments/domain/comment';
import type { Post } from '../../../posts/domain/post';
import type { ContentCounters } from '../../domain/contentStats';
import { getContentCounters, getContentStats, loadUser } from '../../domain/loadUser';
import { UserComments } from '../../domain/UserComments';
import { UserPosts } from '../../domain/UserPosts';
import { openUserStatistics } from '../sheets/openUserStatistics';

export type ProfileTab = 'posts' | 'comments' | 'favourites';

interface ProfileViewModel {
  readonly selectedTab: ProfileTab;
  /** Undefined until loaded. */
  readonly views?: number;
  readonly counters?: ContentCounters;
}

/** The common part of the signed-in user's profile and those of others. */
export abstract class ProfilePresenter extends Presenter<ProfileViewModel> {
  readonly tabs: readonly ProfileTab[];
  readonly posts: UserPosts;
  readonly comments: UserComments;
  readonly collections: UserCollections;
  readonly userId: Id;
  readonly #tell: typeof withFailureSheet;

  /** `tell` shows failures: as a sheet on the user's own profile, as a toast on others. */
  constructor(userId: Id, collections: UserCollections, tell: typeof withFailureSheet) {
    super({ selectedTab: 'posts' });
    this.tabs = [
      'posts',
      'comments',
      ...(isFeatureEnabled('collectionsEnabled') ? ['favourites' as const] : []),
    ];
    this.userId = userId;
    this.posts = new UserPosts(userId);
    this.comments = new UserComments(userId);
    this.collections = collections;
    this.#tell = tell;
  }

  override start() {
    this.onClose(this.posts.open());
    this.onClose(this.comments.open());
  }

  readonly selectTab = (index: number) => {
    const selectedTab = this.tabs[index];
    if (!selectedTab || selectedTab === this.viewModel.selectedTab) return;
    logChange('profile_tab', selectedTab);
    this.emitIfNotClosed({ selectedTab });
  };

  readonly showPerson = () => void openUserStatistics(this.userId);

  readonly openPost = (postId: Id) => logTap('profile_open_post_tap', postId);

  readonly openComment = (post: Post, comment: PlaceInThread) => void openComment(post, comment);

  readonly loadMorePosts = () => this.#tell(this.posts.loadMore());
  readonly loadMoreCollections = () => this.#tell(this.collections.loadMore());

  /** Reloads the header and the selected list. */
  readonly refresh = () => {
    void this.load();
    const { posts, comments, collections } = this;
    const lists: Record<ProfileTab, () => Promise<Result<unknown, unknown>>> = {
      posts: () => posts.refresh(),
      comments: comments.reload,
      favourites: collections.reload,
    };
    return this.#tell(lists[this.viewModel.selectedTab]());
  };

  /** Reloads the header's data. Keeps the known values if that fails. */
  protected load() {
    void this.#loadViews();
    void this.#loadCounters();
    return loadUser(this.userId);
  }

  async #loadViews() {
    const stats = successOrNull(await getContentStats(this.userId));
    if (stats) this.emitIfNotClosed({ views: stats.views });
  }

  async #loadCounters() {
    const counters = successOrNull(await getContentCounters(this.userId));
    if (counters) this.emitIfNotClosed({ counters });
  }
}
