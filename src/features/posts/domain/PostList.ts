import { notLoadedYet, PagedLoader, type PagedState } from '../../../core/PagedLoader';
import type { CursorInput, Id, PaginatedList } from '../../../core/paging';
import { mapSuccess, type Result } from '../../../core/result';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { locate } from '../../../dependency_injection/locator';
import type { Post } from './post';
import { PostStore } from './PostStore';

/** A place in a list. An endless feed can hold the same post twice, so rows have a key of their own. */
export interface PostRow {
  readonly key: string;
  readonly postId: Id;
}

/** Where a list is being read. `round` grows when it has begun anew: then a pager returns to the first post. */
export interface ReadingPlace {
  readonly index: number;
  readonly round: number;
}

interface Source<Failure> {
  readonly fetch: (cursor: CursorInput) => Promise<Result<Failure, PaginatedList<Id>>>;
  /** A post has come into view. */
  readonly onSeen: (post: Post) => void;
}

const askedAhead = 6;

/**
 * Posts to swipe through, one after the other. A feed and the viewer that opens from it share one list, and with it the
 * place: whoever goes back stands where the other left off.
 */
export class PostList<Failure = unknown> {
  readonly rows = new ObservableStore<PagedState<PostRow>>(notLoadedYet);
  readonly place = new ObservableStore<ReadingPlace>({ index: 0, round: 0 });
  readonly #onSeen: (post: Post) => void;
  readonly #loader: PagedLoader<PostRow, Failure>;
  readonly #endings: (() => void)[];
  #seenKey = '';
  #rowsMade = 0;
  #beginsAnew = false;

  constructor({ fetch, onSeen }: Source<Failure>) {
    const posts = locate(PostStore);
    this.#onSeen = onSeen;
    this.#loader = new PagedLoader({
      read: () => this.rows.value,
      write: (state) => this.#write(state),
      fetch: (cursor) =>
        mapSuccess(fetch(cursor), (page) => ({ ...page, items: page.items.map((id) => this.#rowOf(id)) })),
    });
    this.#endings = [
      posts.keepFor(() => this.#items.map(({ postId }) => postId)),
      posts.subscribe((id, post) => post.deleted && this.#remove(id)),
    ];
  }

  /** Loads the first posts, unless they are there. */
  start() {
    if (['notStarted', 'failed'].includes(this.rows.value.status)) void this.loadMore();
  }

  /** Waits for the load that is running, if there is one. */
  loadMore() {
    return this.#loader.loadNextPage();
  }

  /** Tells which row is in view; as often as one likes, it counts once. Asks ahead for what comes next. */
  show(index: number) {
    const row = this.#items[index];
    if (!row) return;
    this.place.publish({ ...this.place.value, index });
    if (row.key !== this.#seenKey) {
      this.#seenKey = row.key;
      const post = locate(PostStore).get(row.postId);
      if (post) this.#onSeen(post);
    }
    const { hasNextPage } = this.rows.value.list.pageInfo;
    if (hasNextPage && index + askedAhead >= this.#items.length) void this.loadMore();
  }

  /** The posts stay until the new ones are there. */
  refresh() {
    this.#beginsAnew = true;
    return this.#loader.reload();
  }

  /** For a list that ends with its page. */
  close() {
    for (const end of this.#endings.splice(0)) end();
  }

  get #items() {
    return this.rows.value.list.items;
  }

  #rowOf(postId: Id): PostRow {
    this.#rowsMade += 1;
    return { key: String(this.#rowsMade), postId };
  }

  #write(state: PagedState<PostRow>) {
    const isNew = this.#beginsAnew && state.status === 'loaded';
    if (isNew) this.place.publish({ index: 0, round: this.place.value.round + 1 });
    if (state.status !== 'pending') this.#beginsAnew = false;
    this.rows.publish(state);
    // Whoever stood at the first post sees another one without moving.
    if (isNew) this.show(0);
  }

  /** The row in view keeps its place; when it goes itself, the next one moves up. */
  #remove(postId: Id) {
    const { list } = this.rows.value;
    const items = list.items.filter((row) => row.postId !== postId);
    if (items.length === list.items.length) return;
    const { index } = this.place.value;
    const goneBefore = list.items.slice(0, index).filter((row) => row.postId === postId).length;
    this.place.publish({
      ...this.place.value,
      index: Math.max(0, Math.min(index - goneBefore, items.length - 1)),
    });
    this.rows.publish({ ...this.rows.value, list: { ...list, items } });
  }
}
