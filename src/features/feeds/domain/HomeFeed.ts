import { logChange, trackAnalyticsEvent } from '../../../core/analytics/events';
import { loadPageIntoStore } from '../../../core/state/loadIntoStore';
import type { Post } from '../../posts/domain/post';
import { viewPost } from '../../posts/domain/viewPost';
import { homeFeedProperties, postLinkProperties } from '../../posts/domain/postEvents';
import { PostList } from '../../posts/domain/PostList';
import { putPost } from '../../posts/domain/PostStore';
import { getFeedPosts } from '../data/feedsRepository';

const pageSize = 10;

/** The home feed of this session, shared by its page and the viewer that opens from it. */
export class HomeFeed extends PostList {
  constructor() {
    super({
      fetch: () => loadPageIntoStore(() => getFeedPosts(pageSize), putPost),
      onView: reportView,
      excludesBlockedUsers: true,
      isEndless: true,
    });
  }
}

function reportView(post: Post) {
  logChange('post', post.id);
  trackAnalyticsEvent('Post Viewed', { ...homeFeedProperties, ...postLinkProperties(post) });
  void viewPost(post.id);
}
