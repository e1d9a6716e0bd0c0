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
import { threadRows, type ThreadRow } from './threadRows';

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
  #pinned: readonly Id[] = [];
  readonly #pinning = new SerialTaskQueue();
  /** Set until the first comments are loaded. */
  #openedAt: PlaceInThread | undefined;
  /**
   * Comments that the user opened or has just written. Shown first, because their regular position may be on a page
   * that isn't loaded.
   */
  #shownFirst: readonly PlaceInThread[] = [];
  readonly #folded = new Set<Id>();
  readonly #loading = new Set<Id>();
  #isCleared = false;

  /** If `openedAt` is a reply, the thread shows only its parent with this reply, until the user loads the others. */
  constructor(postId: Id, openedAt?: PlaceInThread) {
    this.#postId = postId;
    this.#openedAt = openedAt;
    const singleReply = openedAt && this.#comments.get(openedAt.parentId) ? openedAt : undefined;
    this.#loader = new PagedLoader({
      pageSize,
      read: () => ({ list: this.#loadedRepliesTo(''), status: this.#status }),
      write: ({ list, status }) => {
        this.#replies.set('', list);
        this.#status = status;
        this.#publish();
      },
      fetch: async (cursor) => {
        const before = this.#pinned;
        const pinned = cursor.id === '' ? this.#fetchPinned() : undefined;
        const page = await this.#fetch(singleReply?.parentId ?? '', cursor);
        if ('failure' in page) return page;
        const now = await pinned;
        // Ignore the response if a comment was pinned or unpinned since the request.
        if (now && this.#pinned === before) this.#pinned = now;
        return singleReply ? success(this.#keepOnlyReply(singleReply, page.value)) : page;
      },
    });
  }

  /**
   * Adds the user's new comments to the thread, and keeps its comments in the store. Returns an unsubscribe function.
   */
  open() {
    const endings = [
      this.#comments.retain(() => this.#replies.keys()),
      this.#comments.newComment.subscribe((comment) => {
        if (comment?.postId !== this.#postId) return;
        this.#folded.delete(comment.parentId);
        this.#showAndScrollTo(comment);
      }),
    ];
    return () => endings.forEach((end) => end());
  }

  /** Loads the next page of top-level comments, the first one with the pinned comment. */
  async loadMore() {
    const isRefreshing = this.#isCleared;
    const answer = await this.#loader.loadNextPage();
    if ('value' in answer && this.#openedAt) {
      this.#showAndScrollTo(this.#openedAt);
      this.#openedAt = undefined;
    }
    // During a refresh, the emptied list also calls this. Only `refresh` reports a failure, or it would be shown twice.
    return isRefreshing ? success(undefined) : answer;
  }

  /** Clears the comments while it reloads them, and restores them if that fails. */
  async refresh() {
    this.#isCleared = true;
    this.#publish();
    const answer = await this.#loader.reload();
    this.#isCleared = false;
    this.#publish();
    return answer;
  }

  /** Reloads the comments in the background. Removes the comment `id` unless the back end still returns it. */
  reloadAfterReport(id: Id) {
    this.#shownFirst = this.#shownFirst.filter((comment) => comment.id !== id);
    return this.#loader.refresh();
  }

  toggleReplies(id: Id) {
    if (!this.#folded.delete(id) && this.#repliesTo(id).items.length > 0) this.#folded.add(id);
    this.#publish();
  }

  /** Shows hidden replies to a comment: unfolds them, or loads the next page. */
  async showHidden(id: Id) {
    if (this.#folded.has(id)) {
      this.toggleReplies(id);
      return success(undefined);
    }
    if (this.#loading.has(id)) return success(undefined);
    this.#loading.add(id);
    this.#publish();
    const loaded = this.#loadedRepliesTo(id);
    const answer = await this.#fetch(id, nextPage(loaded, pageSize));
    if ('value' in answer) {
      const items = [...new Set([...loaded.items, ...answer.value.items])];
      this.#replies.set(id, { ...answer.value, items });
    }
    this.#loading.delete(id);
    this.#publish();
    return answer;
  }

  /** Other apps may have pinned several comments: the first one counts. */
  get pinnedId(): Id | undefined {
    return this.#pinned[0];
  }

  /** Checks for a new pin by another moderator. Keeps loaded replies, and the known pin if this fails. */
  readPinned = () =>
    this.#pinning.runSerially(async () => {
      const put = (answer: CommentWithReplies, requestedAt: LogicalTime) =>
        (this.#replies.has(answer.comment.id) ? putComment : this.#put)(answer, requestedAt);
      this.#showPinned((await this.#fetchPinned(put)) ?? this.#pinned);
    });

  /** Pins a comment. Unpins the previous one first, since some back ends keep both, and restores it on failure. */
  pin = (id: Id) =>
    this.#pinning.runSerially(async () => {
      const before = this.#pinned;
      for (const other of before) {
        const freed = await this.#unpin(other);
        if ('failure' in freed) return freed;
      }
      const pinned = await this.#changePinned(pinComment(id), [id]);
      const [first] = before;
      if ('failure' in pinned && first && (await this.#fetchPinned())?.length === 0)
        await this.#changePinned(pinComment(first), [first]);
      return pinned;
    });
  unpin = (id: Id) => this.#pinning.runSerially(() => this.#unpin(id));

  #unpin = (id: Id) => this.#changePinned(unpinComment(id), this.#pinnedWithout(id));

  delete = (id: Id) => mapSuccess(deleteComment(id), () => this.#showPinned(this.#pinnedWithout(id)));

  #pinnedWithout = (id: Id) => this.#pinned.filter((other) => other !== id);

  #changePinned<Failure>(change: Promise<Result<Failure, void>>, wanted: readonly Id[]) {
    const done = checkAfterLostResponse(change, async () =>
      isEqual(await this.#fetchPinned(), wanted) ? success(undefined) : undefined,
    );
    return mapSuccess(done, () => this.#showPinned(wanted));
  }

  #showPinned(pinned: readonly Id[]) {
    this.#pinned = pinned;
    this.#publish();
  }

  #showAndScrollTo({ id, parentId }: PlaceInThread) {
    const comment = this.#comments.get(id);
    if (!comment) return;
    if (!this.#replies.has(id)) {
      this.#shownFirst = [{ id, parentId }, ...this.#shownFirst];
      this.#replies.set(id, listOf([], comment.repliesCount > 0));
      this.#publish();
    }
    this.scrollTarget.publish(id);
  }

  #fetchPinned = async (put = this.#put) =>
    successOrNull(
      await loadIntoStore(
        () => getPinnedComments(this.#postId),
        (comments, requestedAt) => comments.map((comment) => put(comment, requestedAt)),
      ),
    );

  #fetch = (parentId: Id, cursor: CursorInput) =>
    loadPageIntoStore(() => getComments(this.#postId, parentId, cursor), this.#put);

  #put = (answer: CommentWithReplies, requestedAt: LogicalTime): Id => {
    const replies = mapItems(answer.replies, (reply) => this.#put(reply, requestedAt));
    this.#replies.set(answer.comment.id, replies);
    return putComment(answer, requestedAt);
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
    const inFront = this.#shownFirst.filter(({ parentId }) => parentId === id).map((comment) => comment.id);
    return { items: [...new Set([...inFront, ...items])], pageInfo };
  }

  #publish() {
    const items = threadRows(
      {
        pinned: this.#pinned,
        repliesOf: (id) => this.#repliesTo(id),
        countReplies: (id) => this.#comments.get(id)?.repliesCount ?? 0,
        isFolded: (id) => this.#folded.has(id),
        isLoading: (id) => this.#loading.has(id),
      },
      this.rows.value.list.items,
    );
    const { pageInfo } = this.#loadedRepliesTo('');
    const list = this.#isCleared ? emptyList : { items, pageInfo };
    this.rows.publish({ list, status: this.#status });
  }
}
