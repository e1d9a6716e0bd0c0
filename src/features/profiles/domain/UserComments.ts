import { notLoadedYet, PagedLoader, type PagedState } from '../../../core/lists/PagedLoader';
import type { Id } from '../../../core/paging';
import { ObservableStore } from '../../../core/state/ObservableStore';
import type { LogicalTime } from '../../../core/state/OptimisticStore';
import { loadPageIntoStore } from '../../../core/state/loadIntoStore';
import { locate } from '../../../dependency_injection/locator';
import type { CommentWithReplies } from '../../comments/domain/comment';
import { CommentStore, putComment } from '../../comments/domain/CommentStore';
import type { ParsedPost } from '../../posts/domain/parsePost';
import { PostStore, putPost } from '../../posts/domain/PostStore';
import { getUserComments } from '../data/userContentRepository';

interface CommentedPost {
  readonly commentId: Id;
  readonly postId: Id;
}

const putCommentAndPost = (
  { comment, post }: { comment: CommentWithReplies; post: ParsedPost },
  requestedAt: LogicalTime,
): CommentedPost => ({
  commentId: putComment(comment, requestedAt),
  postId: putPost(post, requestedAt),
});

/** A user's comments, newest first. */
export class UserComments {
  readonly rows = new ObservableStore<PagedState<CommentedPost>>(notLoadedYet);
  readonly #loader: PagedLoader<CommentedPost, unknown>;

  constructor(userId: Id) {
    this.#loader = new PagedLoader({
      read: () => this.rows.value,
      write: (state) => this.rows.publish(state),
      fetch: (cursor) => loadPageIntoStore(() => getUserComments(userId, cursor), putCommentAndPost),
      idOf: ({ commentId }) => commentId,
    });
  }

  /**
   * Keeps the listed comments and posts in their stores, and removes deleted comments from the list. Returns an
   * unsubscribe function.
   */
  open() {
    const comments = locate(CommentStore);
    const unsubscribers = [
      comments.retain(() => this.#items.map(({ commentId }) => commentId)),
      locate(PostStore).retain(() => this.#items.map(({ postId }) => postId)),
      comments.subscribe((id, comment) => comment.deleted && this.#remove(id)),
    ];
    return () => unsubscribers.forEach((unsubscribe) => unsubscribe());
  }

  readonly loadMore = () => this.#loader.loadNextPage();
  readonly reload = () => this.#loader.reload();

  /** Reloads the comments in the background. */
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
