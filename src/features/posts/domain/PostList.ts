import { notLoadedYet, PagedLoader, type PagedState } from '../../../core/lists/PagedLoader';
import { mapItems, type CursorInput, type Id, type PaginatedList } from '../../../core/paging';
import { mapSuccess, type Result } from '../../../core/result';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { locate } from '../../../dependency_injection/locator';
import { PeopleStore } from '../../profiles/domain/PeopleStore';
import type { Post } from './post';
import { PostStore } from './PostStore';

/** A row of the list. An endless list can contain the same post twice, so each row has its own key. */
export interface PostRow {
  readonly key: string;
  readonly postId: Id;
}

interface Source {
  readonly fetch: (cursor: CursorInput) => Promise<Result<unknown, PaginatedList<Id>>>;
  /** Called when a post comes into view. */
  readonly onSeen?: (post: Post) => void;
  /** Removes a user's posts as soon as the user is blocked. For lists from which the back end omits blocked users. */
  readonly leavesOutBlocked?: boolean;
  /** The back end always has another page, and repeats posts. */
  readonly isEndless?: boolean;
}

const askedAhead = 6;

const idOfRow = ({ postId }: PostRow) => postId;

/**
 * Posts to swipe through, and the current position. A feed and the viewer that opens from it share one list, so that
 * closing the viewer shows the post that was last in view.
 */
export class PostList {
  readonly rows = new ObservableStore<PagedState<PostRow>>(notLoadedYet);
  /** The index of the row in view. */
  readonly indexInView = new ObservableStore(0);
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

  /** Loads the first page, if not done yet. Keeps the posts in `PostStore` until the returned function is called. */
  open() {
    const posts = locate(PostStore);
    const endings = [
      posts.retain(() => this.#items.map(({ postId }) => postId)),
      posts.subscribe((id, post) => post.deleted && this.remove(id)),
    ];
    if (this.#leavesOutBlocked)
      endings.push(
        locate(PeopleStore).subscribe((id, { isBlocked }) => isBlocked && this.#removePostsOf(id)),
      );
    if (this.rows.value.status === 'notStarted') void this.loadMore();
    return () => endings.forEach((end) => end());
  }

  /** Unlike `indexInView`, this doesn't change when a post is inserted above. */
  get keyInView(): string | undefined {
    return this.#items[this.indexInView.value]?.key;
  }

  /** If a page is already loading, returns the same promise. */
  loadMore() {
    return this.#loader.loadNextPage();
  }

  /** Sets the row in view, and loads the next page in time. Repeated calls for the same row report only one view. */
  setInView(index: number) {
    const row = this.#items[index];
    if (!row) return;
    this.indexInView.publish(index);
    if (row.key !== this.#seenKey) {
      this.#seenKey = row.key;
      const post = locate(PostStore).get(row.postId);
      if (post) this.#onSeen?.(post);
    }
    const { hasNextPage } = this.rows.value.list.pageInfo;
    if (hasNextPage && index + askedAhead >= this.#items.length) void this.loadMore();
  }

  /** Puts a post, such as a newly published one, at the top until the next refresh. The post in view stays in view. */
  putOnTop(postId: Id) {
    const seen = this.#items.find(({ key }) => key === this.#seenKey);
    this.#beginWith(postId, seen);
  }

  /** Shows this post at the top, and replaces all others with newly loaded posts. */
  reloadWithPostOnTop(postId: Id) {
    this.#beginWith(postId);
    return this.#loader.reload();
  }

  /** Keeps the current posts until the new ones have loaded. */
  refresh() {
    this.#top = undefined;
    return this.#loader.reload();
  }

  /** Clears the list before it loads again, for example because the sort order has changed. */
  clearAndReload() {
    this.#top = undefined;
    this.#write(notLoadedYet);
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
    const index = seen ? Math.max(0, items.indexOf(seen)) : 0;
    if (beginsAnew && index === 0) this.indexInView.publish(0);
    this.rows.publish({ status, list: { ...list, items } });
    // Only after the new rows: in the old ones, this index belongs to another post.
    if (beginsAnew && index > 0) this.indexInView.publish(index);
  }

  /**
   * Keeps the row in view if the user swipes while posts load below a new one: the rows up to it stay, and the loaded
   * posts follow.
   */
  #afterSeen(items: readonly PostRow[]) {
    const seen = this.#items[this.indexInView.value];
    if (!seen || items[0] !== this.#items[0] || items.includes(seen)) return items;
    const before = this.#items.slice(0, this.indexInView.value + 1);
    const known = before.map(idOfRow);
    return [...before, ...items.filter(({ postId }) => !known.includes(postId))];
  }

  #withTop(items: readonly PostRow[]) {
    const top = this.#top;
    if (!top) return items;
    return [top, ...items.filter(({ postId }) => postId !== top.postId)];
  }

  /** The row in view stays in view. If it is removed itself, the next row takes its place. */
  remove(postId: Id) {
    if (this.#top?.postId === postId) this.#top = undefined;
    const { list } = this.rows.value;
    const items = list.items.filter((row) => row.postId !== postId);
    if (items.length === list.items.length) return;
    const index = this.indexInView.value;
    const goneBefore = list.items.slice(0, index).filter((row) => row.postId === postId).length;
    this.indexInView.publish(Math.max(0, Math.min(index - goneBefore, items.length - 1)));
    this.rows.change({ list: { ...list, items } });
    if (items.length === 0 && list.pageInfo.hasNextPage) void this.loadMore();
  }

  #removePostsOf(userId: Id) {
    for (const { postId } of this.#items)
      if (locate(PostStore).get(postId)?.author.id === userId) this.remove(postId);
  }
}
