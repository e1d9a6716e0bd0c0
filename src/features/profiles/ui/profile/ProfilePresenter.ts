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

/** What the presenters of the signed-in user's profile and of other profiles have in common. */
export abstract class ProfilePresenter extends Presenter<ProfileViewModel> {
  readonly tabs: readonly ProfileTab[];
  readonly posts: UserPosts;
  readonly comments: UserComments;
  readonly collections: UserCollections;
  readonly userId: Id;
  readonly #withFailureMessage: typeof withFailureSheet;

  /** `withFailureMessage` shows errors: in a sheet on the user's own profile, in a toast on others. */
  constructor(userId: Id, collections: UserCollections, withFailureMessage: typeof withFailureSheet) {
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
    this.#withFailureMessage = withFailureMessage;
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

  readonly openStatistics = () => void openUserStatistics(this.userId);

  readonly openPost = (postId: Id) => logTap('profile_open_post_tap', postId);

  readonly openComment = (post: Post, comment: PlaceInThread) => void openComment(post, comment);

  readonly loadMorePosts = () => this.#withFailureMessage(this.posts.loadMore());
  readonly loadMoreCollections = () => this.#withFailureMessage(this.collections.loadMore());

  /** Reloads the header and the selected list. */
  readonly refresh = () => {
    void this.load();
    const { posts, comments, collections } = this;
    const lists: Record<ProfileTab, () => Promise<Result<unknown, unknown>>> = {
      posts: () => posts.refresh(),
      comments: comments.reload,
      favourites: collections.reload,
    };
    return this.#withFailureMessage(lists[this.viewModel.selectedTab]());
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
