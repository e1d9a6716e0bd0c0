import { logChange, trackAnalyticsEvent } from '../../../core/analytics/events';
import type { Id } from '../../../core/paging';
import { keepPage } from '../../../core/state/keepAnswer';
import { locate } from '../../../dependency_injection/locator';
import type { Post } from '../../posts/domain/post';
import { countView } from '../../posts/domain/countView';
import { fromFeed, postLinkProperties } from '../../posts/domain/postEvents';
import { PostList } from '../../posts/domain/PostList';
import { keepPost, PostStore } from '../../posts/domain/PostStore';
import { PeopleStore } from '../../profiles/domain/PeopleStore';
import { getFeedPosts } from '../data/feedsRepository';

const pageSize = 10;

/** The home feed of this session, for its pager and for the viewer that opens from it. */
export class HomeFeed extends PostList {
  constructor() {
    super({ fetch: () => keepPage(() => getFeedPosts(pageSize), keepPost), onSeen: reportSeen });
  }

  /** The back end leaves out whom one has blocked; whoever has just been blocked goes at once. */
  override open() {
    const close = super.open();
    const stop = locate(PeopleStore).subscribe(
      (userId, { isBlocked }) => isBlocked && this.#removePostsOf(userId),
    );
    return () => {
      stop();
      close();
    };
  }

  #removePostsOf(userId: Id) {
    const posts = locate(PostStore);
    for (const { postId } of this.rows.value.list.items)
      if (posts.get(postId)?.author.id === userId) this.remove(postId);
  }
}

function reportSeen(post: Post) {
  logChange('post', post.id);
  trackAnalyticsEvent('Post Viewed', { ...fromFeed, ...postLinkProperties(post) });
  void countView(post.id);
}
