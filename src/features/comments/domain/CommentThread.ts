import { notLoadedYet, PagedLoader, type PagedState } from '../../../core/PagedLoader';
import { emptyList, nextPage, type CursorInput, type Id, type PaginatedList } from '../../../core/paging';
import { mapSuccess, success } from '../../../core/result';
import { momentOfAsking, type Moment } from '../../../core/state/OptimisticStore';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { locate } from '../../../dependency_injection/locator';
import { getComments, getPinnedComments, pinComment, unpinComment } from '../data/commentsRepository';
import type { CommentAnswer } from './comment';
import { CommentStore } from './CommentStore';
import { deleteComment } from './deleteComment';
import { threadRows, type ThreadRow } from './threadRows';

type Failure = Extract<Awaited<ReturnType<typeof getComments>>, { failure: unknown }>['failure'];

/** A comment that a thread is opened at. */
export interface PlaceInThread {
  readonly id: Id;
  readonly parentId: Id;
}

/**
 * The comments on one post: which there are and how they hang together. What they say lies in the `CommentStore`, so a
 * like redraws one row, and a card that shows the same comment.
 */
export class CommentThread {
  /** The rows to draw, and how far the comments on the post itself have been loaded. */
  readonly rows = new ObservableStore<PagedState<ThreadRow>>(notLoadedYet);
  /** The comment to bring into view: the one it was opened at, or the last one written here. */
  readonly sought = new ObservableStore<Id>('');
  readonly #postId: Id;
  readonly #openedAt: PlaceInThread | undefined;
  readonly #replyAlone: PlaceInThread | undefined;
  readonly #comments = locate(CommentStore);
  readonly #loader: PagedLoader<Id, Failure>;
  readonly #endings: (() => void)[];
  #top: PagedState<Id> = notLoadedYet;
  #pinned: readonly Id[] = [];
  readonly #replies = new Map<Id, PaginatedList<Id>>();
  /** Those that people look for. They stay in front: at their own place, on a page to come, nobody would see them. */
  readonly #inFront: PlaceInThread[] = [];
  readonly #folded = new Set<Id>();
  readonly #loading = new Set<Id>();
  #isCleared = false;

  /** Opened at a reply, it shows the answered comment with this reply alone. */
  constructor(postId: Id, openedAt?: PlaceInThread) {
    this.#postId = postId;
    this.#openedAt = openedAt;
    this.#replyAlone = openedAt && this.#comments.get(openedAt.parentId) ? openedAt : undefined;
    this.#loader = new PagedLoader({
      read: () => this.#top,
      write: (top) => {
        this.#top = top;
        this.#publish();
      },
      fetch: async (cursor) => {
        const pinned = cursor.id === '' ? this.#fetchPinned() : undefined;
        const page = await this.#fetch(this.#replyAlone?.parentId ?? '', cursor);
        // A pinned comment alone would make the list ask for the page again at once.
        if ('failure' in page) return page;
        this.#pinned = (await pinned) ?? this.#pinned;
        return this.#replyAlone ? success(this.#leaveAlone(this.#replyAlone, page.value)) : page;
      },
    });
    this.#endings = [
      this.#comments.keepFor(() => this.#replies.keys()),
      this.#comments.written.subscribe((comment) => comment?.postId === postId && this.#add(comment)),
    ];
  }

  /** Loads the next comments on the post, the first time with the pinned one. */
  async loadMore() {
    const isFirst = this.#top.list.items.length === 0;
    const isRefreshing = this.#isCleared;
    const answer = await this.#loader.loadNextPage();
    if (isFirst && 'value' in answer && this.#openedAt) this.#seek(this.#openedAt);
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

  toggleReplies(id: Id) {
    if (!this.#folded.delete(id) && this.#repliesOf(id).items.length > 0) this.#folded.add(id);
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
    const loaded = this.#replies.get(id) ?? emptyList;
    const answer = await this.#fetch(id, nextPage(loaded, 20));
    if ('value' in answer) {
      const items = [...new Set([...loaded.items, ...answer.value.items])];
      this.#replies.set(id, { ...answer.value, items });
    }
    this.#loading.delete(id);
    this.#publish();
    return answer;
  }

  #seek(place: PlaceInThread) {
    const comment = this.#comments.get(place.id);
    if (!comment) return;
    if (!this.#replies.has(place.id)) {
      this.#inFront.unshift(place);
      const hasNextPage = comment.repliesCount > 0;
      this.#replies.set(place.id, { items: [], pageInfo: { ...emptyList.pageInfo, hasNextPage } });
      this.#publish();
    }
    this.sought.publish(place.id);
  }

  /** Takes in a comment that was just written. */
  #add(place: PlaceInThread) {
    const { parentId } = place;
    this.#folded.delete(parentId);
    for (let above = this.#comments.get(parentId); above; above = this.#comments.get(above.parentId)) {
      const atLeast = above.repliesCount + 1;
      this.#comments.confirm(above.id, 'replies', (comment) => ({
        ...comment,
        repliesCount: Math.max(comment.repliesCount, atLeast),
      }));
    }
    this.#seek(place);
  }

  /** At most one. */
  get pinnedId(): Id | undefined {
    return this.#pinned[0];
  }

  /** Puts a comment on top, in place of the one that was pinned before. */
  pin = (id: Id) => mapSuccess(pinComment(id), () => this.#showPinned([id]));
  unpin = (id: Id) => mapSuccess(unpinComment(id), () => this.#showPinned([]));

  delete = (id: Id) =>
    mapSuccess(deleteComment(id), () => {
      if (this.pinnedId === id) this.#showPinned([]);
    });

  #showPinned(pinned: readonly Id[]) {
    this.#pinned = pinned;
    this.#publish();
  }

  close() {
    for (const end of this.#endings.splice(0)) end();
  }

  async #fetchPinned() {
    const askedAt = momentOfAsking();
    const pinned = await getPinnedComments(this.#postId);
    return 'value' in pinned ? pinned.value.map((answer) => this.#keep(answer, askedAt)) : undefined;
  }

  #fetch(parentId: Id, cursor: CursorInput) {
    const askedAt = momentOfAsking();
    return mapSuccess(getComments(this.#postId, parentId, cursor), (page) => this.#keepPage(page, askedAt));
  }

  /** Leaves one of these replies below the comment that they answer. */
  #leaveAlone({ id, parentId }: PlaceInThread, { items, pageInfo }: PaginatedList<Id>): PaginatedList<Id> {
    const hasNextPage = pageInfo.hasNextPage || items.some((other) => other !== id);
    // The others can be asked for from the first one on.
    this.#replies.set(parentId, { items: [id], pageInfo: { ...emptyList.pageInfo, hasNextPage } });
    return { items: [parentId], pageInfo: { ...pageInfo, hasNextPage: false } };
  }

  #keepPage({ items, pageInfo }: PaginatedList<CommentAnswer>, askedAt: Moment): PaginatedList<Id> {
    return { items: items.map((answer) => this.#keep(answer, askedAt)), pageInfo };
  }

  #keep({ comment, replies }: CommentAnswer, askedAt: Moment): Id {
    this.#comments.put(comment.id, comment, askedAt);
    this.#replies.set(comment.id, this.#keepPage(replies, askedAt));
    return comment.id;
  }

  #inOrder(parentId: Id, items: readonly Id[]): readonly Id[] {
    const inFront = this.#inFront.filter((comment) => comment.parentId === parentId);
    return inFront.length === 0 ? items : [...new Set([...inFront.map(({ id }) => id), ...items])];
  }

  #repliesOf(id: Id): PaginatedList<Id> {
    const { items, pageInfo } = this.#replies.get(id) ?? nothing;
    return { items: this.#inOrder(id, items), pageInfo };
  }

  #publish() {
    const { list, status } = this.#top;
    if (this.#isCleared) {
      this.rows.publish({ list: emptyList, status });
      return;
    }
    const items = threadRows(
      {
        top: this.#inOrder('', list.items),
        pinned: this.#pinned,
        repliesOf: (id) => this.#repliesOf(id),
        countReplies: (id) => this.#comments.get(id)?.repliesCount ?? 0,
        isFolded: (id) => this.#folded.has(id),
        isLoading: (id) => this.#loading.has(id),
      },
      this.rows.value.list.items,
    );
    this.rows.publish({ list: { items, pageInfo: list.pageInfo }, status });
  }
}

const nothing: PaginatedList<never> = {
  items: [],
  pageInfo: { ...emptyList.pageInfo, hasNextPage: false, hasPreviousPage: false },
};
