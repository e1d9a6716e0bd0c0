import { logChange, logTap } from '../../../../core/analytics/events';
import { isFeatureEnabled } from '../../../../core/feature_flags/featureFlags';
import type { tellBySheet } from '../../../../core/overlays/tellFailure';
import type { Id } from '../../../../core/paging';
import { successOrNull, type Result } from '../../../../core/result';
import { Presenter } from '../../../../core/state/Presenter';
import type { UserCollections } from '../../../collections/domain/UserCollections';
import { openComment } from '../../../comments/domain/openComment';
import type { PlaceInThread } from '../../../comments/domain/comment';
import type { Post } from '../../../posts/domain/post';
import type { ContentCounters } from '../../domain/contentStats';
import { loadContentCounters, loadContentStats, loadUser } from '../../domain/loadUser';
import { UserComments } from '../../domain/UserComments';
import { UserPosts } from '../../domain/UserPosts';
import { openUserStatistics } from '../sheets/openUserStatistics';

export type ProfileTab = 'posts' | 'comments' | 'favourites';

interface ProfileViewModel {
  readonly selectedTab: ProfileTab;
  /** Undefined until they are known. */
  readonly views?: number;
  readonly counters?: ContentCounters;
}

/** What one's own profile and other people's have in common: who it is, and what they posted, commented and collected. */
export abstract class ProfilePresenter extends Presenter<ProfileViewModel> {
  readonly tabs: readonly ProfileTab[];
  readonly posts: UserPosts;
  readonly comments: UserComments;
  readonly collections: UserCollections;
  readonly userId: Id;
  readonly #tell: typeof tellBySheet;

  /** Failures are told by a sheet on one's own profile, by toasts on those of others. */
  constructor(userId: Id, collections: UserCollections, tell: typeof tellBySheet) {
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
    this.untilClosed(this.posts.open());
    this.untilClosed(this.comments.open());
  }

  readonly turnTo = (place: number) => {
    const selectedTab = this.tabs[place];
    if (!selectedTab || selectedTab === this.viewModel.selectedTab) return;
    logChange('profile_tab', selectedTab);
    this.emitIfNotClosed({ selectedTab });
  };

  readonly showPerson = () => void openUserStatistics(this.userId);

  readonly openPost = (postId: Id) => logTap('profile_open_post_tap', postId);

  readonly openComment = (post: Post, comment: PlaceInThread) => void openComment(post, comment);

  readonly loadMorePosts = () => this.#tell(this.posts.loadMore());
  readonly loadMoreCollections = () => this.#tell(this.collections.loadMore());

  /** Begins the list in front anew. */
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

  /** Reads anew what the header tells; what can't be read stays as it was. */
  protected load() {
    void this.#loadViews();
    void this.#loadCounters();
    return loadUser(this.userId);
  }

  async #loadViews() {
    const stats = successOrNull(await loadContentStats(this.userId));
    if (stats) this.emitIfNotClosed({ views: stats.views });
  }

  async #loadCounters() {
    const counters = successOrNull(await loadContentCounters(this.userId));
    if (counters) this.emitIfNotClosed({ counters });
  }
}
