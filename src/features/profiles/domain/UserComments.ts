import { notLoadedYet, PagedLoader, type PagedState } from '../../../core/lists/PagedLoader';
import type { Id } from '../../../core/paging';
import { keepPage } from '../../../core/state/keepAnswer';
import { ObservableStore } from '../../../core/state/ObservableStore';
import type { Moment } from '../../../core/state/OptimisticStore';
import { locate } from '../../../dependency_injection/locator';
import type { CommentAnswer } from '../../comments/domain/comment';
import { CommentStore, keepComment } from '../../comments/domain/CommentStore';
import type { PostAnswer } from '../../posts/domain/parsePost';
import { keepPost, PostStore } from '../../posts/domain/PostStore';
import { getUserComments } from '../data/writingsRepository';

interface CommentedPost {
  readonly commentId: Id;
  readonly postId: Id;
}

const keepBoth = (
  { comment, post }: { comment: CommentAnswer; post: PostAnswer },
  askedAt: Moment,
): CommentedPost => ({
  commentId: keepComment(comment, askedAt),
  postId: keepPost(post, askedAt),
});

/** What somebody has commented, the newest first. */
export class UserComments {
  readonly rows = new ObservableStore<PagedState<CommentedPost>>(notLoadedYet());
  readonly #loader: PagedLoader<CommentedPost, unknown>;

  constructor(userId: Id) {
    this.#loader = new PagedLoader({
      read: () => this.rows.value,
      write: (state) => this.rows.publish(state),
      fetch: (cursor) => keepPage(() => getUserComments(userId, cursor), keepBoth),
      idOf: ({ commentId }) => commentId,
    });
  }

  /** Holds the comments and their posts in their stores until it is called off. */
  open() {
    const comments = locate(CommentStore);
    const endings = [
      comments.keepFor(() => this.#items.map(({ commentId }) => commentId)),
      locate(PostStore).keepFor(() => this.#items.map(({ postId }) => postId)),
      comments.subscribe((id, comment) => comment.deleted && this.#remove(id)),
    ];
    return () => endings.forEach((end) => end());
  }

  readonly loadMore = () => this.#loader.loadNextPage();
  readonly reload = () => this.#loader.reload();

  /** Reads again what is there, without a sign of it. */
  readonly refresh = () => this.#loader.refresh();

  get #items() {
    return this.rows.value.list.items;
  }

  #remove(deletedId: Id) {
    const { list, status } = this.rows.value;
    const items = list.items.filter(({ commentId }) => commentId !== deletedId);
    if (items.length < list.items.length) this.rows.publish({ list: { ...list, items }, status });
  }
}
