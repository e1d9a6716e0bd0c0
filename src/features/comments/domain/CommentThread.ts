import { isEqual } from '../../../core/equality';
import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { notLoadedYet, PagedLoader, type PagedState } from '../../../core/lists/PagedLoader';
import {
  emptyList,
  listOf,
  mapItems,
  nextPage,
  type CursorInput,
  type Id,
  type PaginatedList,
} from '../../../core/paging';
import { SerialTaskQueue } from '../../../core/SerialTaskQueue';
import { mapSuccess, success, successOrNull, type Result } from '../../../core/result';
import { ObservableStore } from '../../../core/state/ObservableStore';
import type { LogicalTime } from '../../../core/state/OptimisticStore';
import { loadIntoStore, loadPageIntoStore } from '../../../core/state/loadIntoStore';
import { locate } from '../../../dependency_injection/locator';
import { getComments, getPinnedComments, pinComment, unpinComment } from '../data/commentsRepository';
import type { CommentWithReplies, PlaceInThread } from './comment';
import { CommentStore, putComment } from './CommentStore';
import { deleteComment } from './deleteComment';
import { buildThreadRows, type ThreadRow } from './threadRows';

const pageSize = 20;

type Failure = Extract<Awaited<ReturnType<typeof getComments>>, { failure: unknown }>['failure'];

/**
 * The order and nesting of a post's comments. Their content is in the `CommentStore`, so that a like re-renders only
 * the views of that comment.
 */
export class CommentThread {
  /** The rows to show, and the loading state of the top-level comments. */
  readonly rows = new ObservableStore<PagedState<ThreadRow>>(notLoadedYet);
  /** The comment to scroll to: the one that the thread was opened at, or the last one written here. */
  readonly scrollTarget = new ObservableStore<Id>('');
  readonly #postId: Id;
  readonly #comments = locate(CommentStore);
  readonly #loader: PagedLoader<Id, Failure>;
  #status: PagedState<Id>['status'] = 'notStarted';
  /** The loaded replies by parent comment. The parent of top-level comments is "". */
  readonly #replies = new Map<Id, PaginatedList<Id>>([['', emptyList]]);
  #pinnedIds: readonly Id[] = [];
  readonly #pinQueue = new SerialTaskQueue();
  /** The comment that the thread was opened at. Unset once the first comments are loaded. */
  #initialComment: PlaceInThread | undefined;
  /**
   * Comments that the user opened or has just written. Shown first, because their regular position may be on a page
   * that isn't loaded.
   */
  #commentsShownFirst: readonly PlaceInThread[] = [];
  readonly #foldedIds = new Set<Id>();
  readonly #loadingIds = new Set<Id>();
  #isClearedForRefresh = false;

  /**
   * If `initialComment` is a reply, the thread shows only its parent with this reply, until the user loads the others.
   */
  constructor(postId: Id, initialComment?: PlaceInThread) {
    this.#postId = postId;
    this.#initialComment = initialComment;
    const singleReply =
      initialComment && this.#comments.get(initialComment.parentId) ? initialComment : undefined;
    this.#loader = new PagedLoader({
      pageSize,
      read: () => ({ list: this.#loadedRepliesTo(''), status: this.#status }),
      write: ({ list, status }) => {
        this.#replies.set('', list);
        this.#status = status;
        this.#publish();
      },
      fetch: async (cursor) => {
        const pinnedBefore = this.#pinnedIds;
        const pinnedRequest = cursor.id === '' ? this.#fetchPinned() : undefined;
        const page = await this.#fetch(singleReply?.parentId ?? '', cursor);
        if ('failure' in page) return page;
        const loadedPinned = await pinnedRequest;
        // Ignore the response if a comment was pinned or unpinned since the request.
        if (loadedPinned && this.#pinnedIds === pinnedBefore) this.#pinnedIds = loadedPinned;
        return singleReply ? success(this.#keepOnlyReply(singleReply, page.value)) : page;
      },
    });
  }

  /**
   * Adds the user's new comments to the thread, and keeps its comments in the store. Returns an unsubscribe function.
   */
  open() {
    const cleanups = [
      this.#comments.retain(() => this.#replies.keys()),
      this.#comments.newComment.subscribe((comment) => {
        if (comment?.postId !== this.#postId) return;
        this.#foldedIds.delete(comment.parentId);
        this.#showAndScrollTo(comment);
      }),
    ];
    return () => cleanups.forEach((cleanup) => cleanup());
  }

  /** Loads the next page of top-level comments, the first one with the pinned comment. */
  async loadMore() {
    const isRefreshing = this.#isClearedForRefresh;
    const result = await this.#loader.loadNextPage();
    if ('value' in result && this.#initialComment) {
      this.#showAndScrollTo(this.#initialComment);
      this.#initialComment = undefined;
    }
    // During a refresh, the emptied list also calls this. Only `refresh` reports a failure, or it would be shown twice.
    return isRefreshing ? success(undefined) : result;
  }

  /** Clears the comments while it reloads them, and restores them if that fails. */
  async refresh() {
    this.#isClearedForRefresh = true;
    this.#publish();
    const result = await this.#loader.reload();
    this.#isClearedForRefresh = false;
    this.#publish();
    return result;
  }

  /** Reloads the comments in the background. Removes the comment `id` unless the back end still returns it. */
  reloadAfterReport(id: Id) {
    this.#commentsShownFirst = this.#commentsShownFirst.filter((comment) => comment.id !== id);
    return this.#loader.refresh();
  }

  toggleReplies(id: Id) {
    if (!this.#foldedIds.delete(id) && this.#repliesTo(id).items.length > 0) this.#foldedIds.add(id);
    this.#publish();
  }

  /** Shows hidden replies to a comment: unfolds them, or loads the next page. */
  async showHiddenReplies(id: Id) {
    if (this.#foldedIds.has(id)) {
      this.toggleReplies(id);
      return success(undefined);
    }
    if (this.#loadingIds.has(id)) return success(undefined);
    this.#loadingIds.add(id);
    this.#publish();
    const loaded = this.#loadedRepliesTo(id);
    const result = await this.#fetch(id, nextPage(loaded, pageSize));
    if ('value' in result) {
      const items = [...new Set([...loaded.items, ...result.value.items])];
      this.#replies.set(id, { ...result.value, items });
    }
    this.#loadingIds.delete(id);
    this.#publish();
    return result;
  }

  /** Other apps may have pinned several comments: the first one counts. */
  get pinnedId(): Id | undefined {
    return this.#pinnedIds[0];
  }

  /** Checks for a new pin by another moderator. Keeps loaded replies, and the known pin if this fails. */
  refreshPinned = () =>
    this.#pinQueue.runSerially(async () => {
      const put = (commentWithReplies: CommentWithReplies, requestedAt: LogicalTime) =>
        (this.#replies.has(commentWithReplies.comment.id) ? putComment : this.#putWithReplies)(
          commentWithReplies,
          requestedAt,
        );
      this.#setPinned((await this.#fetchPinned(put)) ?? this.#pinnedIds);
    });

  /** Pins a comment. Unpins the previous one first, since some back ends keep both, and restores it on failure. */
  pin = (id: Id) =>
    this.#pinQueue.runSerially(async () => {
      const pinnedBefore = this.#pinnedIds;
      for (const other of pinnedBefore) {
        const result = await this.#unpin(other);
        if ('failure' in result) return result;
      }
      const result = await this.#changePinned(pinComment(id), [id]);
      const [previousId] = pinnedBefore;
      if ('failure' in result && previousId && (await this.#fetchPinned())?.length === 0)
        await this.#changePinned(pinComment(previousId), [previousId]);
      return result;
    });
  unpin = (id: Id) => this.#pinQueue.runSerially(() => this.#unpin(id));

  #unpin = (id: Id) => this.#changePinned(unpinComment(id), this.#pinnedWithout(id));

  delete = (id: Id) => mapSuccess(deleteComment(id), () => this.#setPinned(this.#pinnedWithout(id)));

  #pinnedWithout = (id: Id) => this.#pinnedIds.filter((other) => other !== id);

  #changePinned<Failure>(change: Promise<Result<Failure, void>>, newPinnedIds: readonly Id[]) {
    const result = checkAfterLostResponse(change, async () =>
      isEqual(await this.#fetchPinned(), newPinnedIds) ? success(undefined) : undefined,
    );
    return mapSuccess(result, () => this.#setPinned(newPinnedIds));
  }

  #setPinned(pinnedIds: readonly Id[]) {
    this.#pinnedIds = pinnedIds;
    this.#publish();
  }

  #showAndScrollTo({ id, parentId }: PlaceInThread) {
    const comment = this.#comments.get(id);
    if (!comment) return;
    if (!this.#replies.has(id)) {
      this.#commentsShownFirst = [{ id, parentId }, ...this.#commentsShownFirst];
      this.#replies.set(id, listOf([], comment.repliesCount > 0));
      this.#publish();
    }
    this.scrollTarget.publish(id);
  }

  #fetchPinned = async (put = this.#putWithReplies) =>
    successOrNull(
      await loadIntoStore(
        () => getPinnedComments(this.#postId),
        (comments, requestedAt) => comments.map((comment) => put(comment, requestedAt)),
      ),
    );

  #fetch = (parentId: Id, cursor: CursorInput) =>
    loadPageIntoStore(() => getComments(this.#postId, parentId, cursor), this.#putWithReplies);

  #putWithReplies = (commentWithReplies: CommentWithReplies, requestedAt: LogicalTime): Id => {
    const replies = mapItems(commentWithReplies.replies, (reply) => this.#putWithReplies(reply, requestedAt));
    this.#replies.set(commentWithReplies.comment.id, replies);
    return putComment(commentWithReplies, requestedAt);
  };

  /** Shows only this reply below its parent. Returns a list with only the parent. */
  #keepOnlyReply({ id, parentId }: PlaceInThread, { items, pageInfo }: PaginatedList<Id>): PaginatedList<Id> {
    const hasOthers = pageInfo.hasNextPage || items.some((other) => other !== id);
    this.#replies.set(parentId, listOf([id], hasOthers));
    return listOf([parentId]);
  }

  #loadedRepliesTo = (id: Id) => this.#replies.get(id) ?? listOf<Id>([]);

  #repliesTo(id: Id): PaginatedList<Id> {
    const { items, pageInfo } = this.#loadedRepliesTo(id);
    const shownFirst = this.#commentsShownFirst
      .filter(({ parentId }) => parentId === id)
      .map((comment) => comment.id);
    return { items: [...new Set([...shownFirst, ...items])], pageInfo };
  }

  #publish() {
    const items = buildThreadRows(
      {
        pinned: this.#pinnedIds,
        repliesOf: (id) => this.#repliesTo(id),
        countReplies: (id) => this.#comments.get(id)?.repliesCount ?? 0,
        isFolded: (id) => this.#foldedIds.has(id),
        isLoading: (id) => this.#loadingIds.has(id),
      },
      this.rows.value.list.items,
    );
    const { pageInfo } = this.#loadedRepliesTo('');
    const list = this.#isClearedForRefresh ? emptyList : { items, pageInfo };
    this.rows.publish({ list, status: this.#status });
  }
}
