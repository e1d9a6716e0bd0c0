import { isEqual } from '../../../core/equality';
import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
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
import type { Moment } from '../../../core/state/OptimisticStore';
import { putAnswer, putPage } from '../../../core/state/putAnswer';
import { locate } from '../../../dependency_injection/locator';
import { getComments, getPinnedComments, pinComment, unpinComment } from '../data/commentsRepository';
import type { CommentAnswer, PlaceInThread } from './comment';
import { CommentStore, putComment } from './CommentStore';
import { deleteComment } from './deleteComment';
import { threadRows, type ThreadRow } from './threadRows';

const pageSize = 20;

type Failure = Extract<Awaited<ReturnType<typeof getComments>>, { failure: unknown }>['failure'];

/**
 * The comments on one post: which there are and how they hang together. What they say lies in the `CommentStore`, so a
 * like redraws one row, and a card that shows the same comment.
 */
export class CommentThread {
  /** The rows to draw, and how far the comments on the post itself have been loaded. */
  readonly rows = new ObservableStore<PagedState<ThreadRow>>(notLoadedYet());
  /** The comment to bring into view: the one it was opened at, or the last one written here. */
  readonly sought = new ObservableStore<Id>('');
  readonly #postId: Id;
  readonly #comments = locate(CommentStore);
  readonly #loader: PagedLoader<Id, Failure>;
  #status: PagedState<Id>['status'] = 'notStarted';
  /** What has been loaded, by the comment that it answers. Comments on the post itself answer "". */
  readonly #replies = new Map<Id, PaginatedList<Id>>([['', emptyList]]);
  #pinned: readonly Id[] = [];
  readonly #pinning = new SerialTaskQueue();
  /** Until the first comments are there. */
  #openedAt: PlaceInThread | undefined;
  /** Those that people look for. They stay in front: at their own place, on a page to come, nobody would see them. */
  #inFront: readonly PlaceInThread[] = [];
  readonly #folded = new Set<Id>();
  readonly #loading = new Set<Id>();
  #isCleared = false;

  /** Opened at a reply, it shows the answered comment with this reply alone. */
  constructor(postId: Id, openedAt?: PlaceInThread) {
    this.#postId = postId;
    this.#openedAt = openedAt;
    const replyAlone = openedAt && this.#comments.get(openedAt.parentId) ? openedAt : undefined;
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
        const page = await this.#fetch(replyAlone?.parentId ?? '', cursor);
        // A pinned comment alone would make the list ask for the page again at once.
        if ('failure' in page) return page;
        const now = await pinned;
        // What was pinned or taken down meanwhile is newer.
        if (now && this.#pinned === before) this.#pinned = now;
        return replyAlone ? success(this.#leaveAlone(replyAlone, page.value)) : page;
      },
    });
  }

  /** Takes in what is written here, and holds its comments in their store, until it is called off. */
  open() {
    const endings = [
      this.#comments.keepFor(() => this.#replies.keys()),
      this.#comments.written.subscribe((comment) => {
        if (comment?.postId !== this.#postId) return;
        this.#folded.delete(comment.parentId);
        this.#seek(comment);
      }),
    ];
    return () => endings.forEach((end) => end());
  }

  /** Loads the next comments on the post, the first time with the pinned one. */
  async loadMore() {
    const isRefreshing = this.#isCleared;
    const answer = await this.#loader.loadNextPage();
    if ('value' in answer && this.#openedAt) {
      this.#seek(this.#openedAt);
      this.#openedAt = undefined;
    }
    // A cleared list asks for more by itself; whoever refreshes it hears of the failure.
    return isRefreshing ? success(undefined) : answer;
  }

  /** Clears the comments while it asks for them anew; they come back when that fails. */
  async refresh() {
    this.#isCleared = true;
    this.#publish();
    const answer = await this.#loader.reload();
    this.#isCleared = false;
    this.#publish();
    return answer;
  }

  /** Reads what is loaded again, without a sign of it. This comment shows only if it still comes with the others. */
  readAgainWithout(id: Id) {
    this.#inFront = this.#inFront.filter((comment) => comment.id !== id);
    return this.#loader.refresh();
  }

  toggleReplies(id: Id) {
    if (!this.#folded.delete(id) && this.#repliesTo(id).items.length > 0) this.#folded.add(id);
    this.#publish();
  }

  /** Shows what a row stands for: folded replies at once, others when they have been loaded. */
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

  /** Others may have pinned more by another app, and the first counts. */
  get pinnedId(): Id | undefined {
    return this.#pinned[0];
  }

  /** Another moderator may have changed it since. Without an answer it stays as it was known, as do replies in any case. */
  readPinned = () =>
    this.#pinning.runSerially(async () => {
      const put = (answer: CommentAnswer, askedAt: Moment) =>
        (this.#replies.has(answer.comment.id) ? putComment : this.#put)(answer, askedAt);
      this.#showPinned((await this.#fetchPinned(put)) ?? this.#pinned);
    });

  /**
   * Puts a comment on top. The one that was pinned before goes first, since a back end may keep both, and returns if the other
   * is refused.
   */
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
    const done = lookWhenLost(change, async () =>
      isEqual(await this.#fetchPinned(), wanted) ? success(undefined) : undefined,
    );
    return mapSuccess(done, () => this.#showPinned(wanted));
  }

  #showPinned(pinned: readonly Id[]) {
    this.#pinned = pinned;
    this.#publish();
  }

  #seek({ id, parentId }: PlaceInThread) {
    const comment = this.#comments.get(id);
    if (!comment) return;
    if (!this.#replies.has(id)) {
      this.#inFront = [{ id, parentId }, ...this.#inFront];
      this.#replies.set(id, listOf([], comment.repliesCount > 0));
      this.#publish();
    }
    this.sought.publish(id);
  }

  #fetchPinned = async (put = this.#put) =>
    successOrNull(
      await putAnswer(
        () => getPinnedComments(this.#postId),
        (comments, askedAt) => comments.map((comment) => put(comment, askedAt)),
      ),
    );

  #fetch = (parentId: Id, cursor: CursorInput) =>
    putPage(() => getComments(this.#postId, parentId, cursor), this.#put);

  #put = (answer: CommentAnswer, askedAt: Moment): Id => {
    const replies = mapItems(answer.replies, (reply) => this.#put(reply, askedAt));
    this.#replies.set(answer.comment.id, replies);
    return putComment(answer, askedAt);
  };

  /** Leaves one of these replies below the comment that they answer. */
  #leaveAlone({ id, parentId }: PlaceInThread, { items, pageInfo }: PaginatedList<Id>): PaginatedList<Id> {
    const hasOthers = pageInfo.hasNextPage || items.some((other) => other !== id);
    this.#replies.set(parentId, listOf([id], hasOthers));
    return listOf([parentId]);
  }

  #loadedRepliesTo = (id: Id) => this.#replies.get(id) ?? listOf<Id>([]);

  #repliesTo(id: Id): PaginatedList<Id> {
    const { items, pageInfo } = this.#loadedRepliesTo(id);
    const inFront = this.#inFront.filter(({ parentId }) => parentId === id).map((comment) => comment.id);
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
    const list = this.#isCleared ? notLoadedYet().list : { items, pageInfo };
    this.rows.publish({ list, status: this.#status });
  }
}
