import { notLoadedYet, PagedLoader, type PagedState } from '../../../core/lists/PagedLoader';
import { mapItems, type CursorInput, type Id, type PaginatedList } from '../../../core/paging';
import { mapSuccess, type Result } from '../../../core/result';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { locate } from '../../../dependency_injection/locator';
import { PeopleStore } from '../../profiles/domain/PeopleStore';
import type { Post } from './post';
import { PostStore } from './PostStore';

/** A place in a list. An endless one can hold the same post twice, so rows have a key of their own. */
export interface PostRow {
  readonly key: string;
  readonly postId: Id;
}

interface Source {
  readonly fetch: (cursor: CursorInput) => Promise<Result<unknown, PaginatedList<Id>>>;
  /** A post has come into view. */
  readonly onSeen?: (post: Post) => void;
  /** Whoever has just been blocked goes at once, as the back end leaves them out from then on. */
  readonly leavesOutBlocked?: boolean;
  /** Brings posts as long as somebody asks, and some of them again. */
  readonly isEndless?: boolean;
}

const askedAhead = 6;

const idOfRow = ({ postId }: PostRow) => postId;

/**
 * Posts to swipe through, one after the other. A feed and the viewer that opens from it share one list, and with it the
 * place: whoever goes back stands where the other left off.
 */
export class PostList {
  readonly rows = new ObservableStore<PagedState<PostRow>>(notLoadedYet());
  /** Which row: the place where a list is being read. */
  readonly inView = new ObservableStore(0);
  readonly #onSeen: Source['onSeen'];
  readonly #leavesOutBlocked: boolean;
  readonly #loader: PagedLoader<PostRow, unknown>;
  #top: PostRow | undefined;
  #seenKey = '';
  #rowsMade = 0;

  constructor({ fetch, onSeen, leavesOutBlocked = false, isEndless = false }: Source) {
    this.#onSeen = onSeen;
    this.#leavesOutBlocked = leavesOutBlocked;
    this.#loader = new PagedLoader({
      read: () => this.rows.value,
      write: (state) => this.#write(state),
      fetch: (cursor) =>
        mapSuccess(fetch(cursor), (page) =>
          mapItems(page, (postId) => ({ key: String(this.#rowsMade++), postId })),
        ),
      idOf: isEndless ? undefined : idOfRow,
    });
  }

  /** Loads the first posts, unless somebody has asked for them, and holds its posts in their store until it is called off. */
  open() {
    const posts = locate(PostStore);
    const endings = [
      posts.keepFor(() => this.#items.map(({ postId }) => postId)),
      posts.subscribe((id, post) => post.deleted && this.remove(id)),
    ];
    if (this.#leavesOutBlocked)
      endings.push(
        locate(PeopleStore).subscribe((id, { isBlocked }) => isBlocked && this.#removePostsOf(id)),
      );
    if (this.rows.value.status === 'notStarted') void this.loadMore();
    return () => endings.forEach((end) => end());
  }

  /** A post that comes in above moves the place in view, and not what is there. */
  get keyInView(): string | undefined {
    return this.#items[this.inView.value]?.key;
  }

  /** Waits for the load that is running, if there is one. */
  loadMore() {
    return this.#loader.loadNextPage();
  }

  /** Tells which row fills the screen; as often as one likes, it counts once. Asks ahead for what comes next. */
  show(index: number) {
    const row = this.#items[index];
    if (!row) return;
    this.inView.publish(index);
    if (row.key !== this.#seenKey) {
      this.#seenKey = row.key;
      const post = locate(PostStore).get(row.postId);
      if (post) this.#onSeen?.(post);
    }
    const { hasNextPage } = this.rows.value.list.pageInfo;
    if (hasNextPage && index + askedAhead >= this.#items.length) void this.loadMore();
  }

  /**
   * Begins with one post, such as one just written, until somebody asks for new ones. Whoever looks at another one stays
   * there.
   */
  putOnTop(postId: Id) {
    const seen = this.#items.find(({ key }) => key === this.#seenKey);
    this.#beginWith(postId, seen);
  }

  /** The same with new posts below it, where the others have been seen. */
  beginAnewWith(postId: Id) {
    this.#beginWith(postId);
    return this.#loader.reload();
  }

  /** The posts stay until the new ones are there. */
  refresh() {
    this.#top = undefined;
    return this.#loader.reload();
  }

  /** The same with nothing in the meantime, where the old ones would be wrong. */
  restart() {
    this.#top = undefined;
    this.#write(notLoadedYet());
    return this.refresh();
  }

  get #items() {
    return this.rows.value.list.items;
  }

  #beginWith(postId: Id, seen?: PostRow) {
    this.#top = { key: String(this.#rowsMade++), postId };
    this.#write(this.rows.value, seen);
  }

  #write({ status, list }: PagedState<PostRow>, seen?: PostRow) {
    const items = this.#afterSeen(this.#withTop(list.items));
    const beginsAnew = this.#items.length > 0 && this.#items[0] !== items[0];
    const place = seen ? Math.max(0, items.indexOf(seen)) : 0;
    if (beginsAnew && place === 0) this.inView.publish(0);
    this.rows.publish({ status, list: { ...list, items } });
    // Not sooner: in the old rows this index is another post's.
    if (beginsAnew && place > 0) this.inView.publish(place);
  }

  /** New posts come below one that was written here. Whoever has swiped on by then finds them after what they look at. */
  #afterSeen(items: readonly PostRow[]) {
    const seen = this.#items[this.inView.value];
    if (!seen || items[0] !== this.#items[0] || items.includes(seen)) return items;
    const before = this.#items.slice(0, this.inView.value + 1);
    const known = before.map(idOfRow);
    return [...before, ...items.filter(({ postId }) => !known.includes(postId))];
  }

  #withTop(items: readonly PostRow[]) {
    const top = this.#top;
    const last = items.findLastIndex(({ postId }) => postId === top?.postId);
    // Views tell by the same items that nothing came.
    if (!top || (last === 0 && items[0] === top)) return items;
    return [top, ...items.filter(({ postId }) => postId !== top.postId)];
  }

  /** The row in view keeps its place; when it goes itself, the next one moves up. */
  remove(postId: Id) {
    if (this.#top?.postId === postId) this.#top = undefined;
    const { list } = this.rows.value;
    const items = list.items.filter((row) => row.postId !== postId);
    if (items.length === list.items.length) return;
    const index = this.inView.value;
    const goneBefore = list.items.slice(0, index).filter((row) => row.postId === postId).length;
    this.inView.publish(Math.max(0, Math.min(index - goneBefore, items.length - 1)));
    this.rows.change({ list: { ...list, items } });
    if (items.length === 0 && list.pageInfo.hasNextPage) void this.loadMore();
  }

  #removePostsOf(userId: Id) {
    for (const { postId } of this.#items)
      if (locate(PostStore).get(postId)?.author.id === userId) this.remove(postId);
  }
}
