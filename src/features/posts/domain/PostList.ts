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
  readonly onView?: (post: Post) => void;
  /** Removes a user's posts as soon as the user is blocked. For lists from which the back end omits blocked users. */
  readonly excludesBlockedUsers?: boolean;
  /** The back end always has another page, and repeats posts. */
  readonly isEndless?: boolean;
}

/** The next page loads when only this many rows are left below the row in view. */
const prefetchDistance = 6;

const idOfRow = ({ postId }: PostRow) => postId;

/**
 * Posts to swipe through, and the current position. A feed and the viewer that opens from it share one list, so that
 * closing the viewer shows the post that was last in view.
 */
export class PostList {
  readonly rows = new ObservableStore<PagedState<PostRow>>(notLoadedYet);
  /** The index of the row in view. */
  readonly indexInView = new ObservableStore(0);
  readonly #onView: Source['onView'];
  readonly #excludesBlockedUsers: boolean;
  readonly #loader: PagedLoader<PostRow, unknown>;
  #topRow: PostRow | undefined;
  #lastViewedKey = '';
  #nextKey = 0;

  constructor({ fetch, onView, excludesBlockedUsers = false, isEndless = false }: Source) {
    this.#onView = onView;
    this.#excludesBlockedUsers = excludesBlockedUsers;
    this.#loader = new PagedLoader({
      read: () => this.rows.value,
      write: (state) => this.#write(state),
      fetch: (cursor) =>
        mapSuccess(fetch(cursor), (page) =>
          mapItems(page, (postId) => ({ key: String(this.#nextKey++), postId })),
        ),
      idOf: isEndless ? undefined : idOfRow,
    });
  }

  /** Loads the first page on the first call. Keeps the posts in `PostStore` until the returned function is called. */
  open() {
    const posts = locate(PostStore);
    const unsubscribers = [
      posts.retain(() => this.#items.map(({ postId }) => postId)),
      posts.subscribe((id, post) => post.deleted && this.remove(id)),
    ];
    if (this.#excludesBlockedUsers)
      unsubscribers.push(
        locate(PeopleStore).subscribe((id, { isBlocked }) => isBlocked && this.#removePostsOf(id)),
      );
    if (this.rows.value.status === 'notStarted') void this.loadMore();
    return () => unsubscribers.forEach((unsubscribe) => unsubscribe());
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
    if (row.key !== this.#lastViewedKey) {
      this.#lastViewedKey = row.key;
      const post = locate(PostStore).get(row.postId);
      if (post) this.#onView?.(post);
    }
    const { hasNextPage } = this.rows.value.list.pageInfo;
    if (hasNextPage && index + prefetchDistance >= this.#items.length) void this.loadMore();
  }

  /** Puts a post, such as a newly published one, at the top until the next refresh. The post in view stays in view. */
  putOnTop(postId: Id) {
    const viewedRow = this.#items.find(({ key }) => key === this.#lastViewedKey);
    this.#showOnTop(postId, viewedRow);
  }

  /** Shows this post at the top, and replaces all others with newly loaded posts. */
  reloadWithPostOnTop(postId: Id) {
    this.#showOnTop(postId);
    return this.#loader.reload();
  }

  /** Keeps the current posts until the new ones have loaded. */
  refresh() {
    this.#topRow = undefined;
    return this.#loader.reload();
  }

  /** Clears the list before it loads again, for example because the sort order has changed. */
  clearAndReload() {
    this.#topRow = undefined;
    this.#write(notLoadedYet);
    return this.refresh();
  }

  get #items() {
    return this.rows.value.list.items;
  }

  #showOnTop(postId: Id, rowToKeepInView?: PostRow) {
    this.#topRow = { key: String(this.#nextKey++), postId };
    this.#write(this.rows.value, rowToKeepInView);
  }

  #write({ status, list }: PagedState<PostRow>, rowToKeepInView?: PostRow) {
    const items = this.#keepRowInView(this.#withTopRow(list.items));
    const hasNewFirstRow = this.#items.length > 0 && this.#items[0] !== items[0];
    const index = rowToKeepInView ? Math.max(0, items.indexOf(rowToKeepInView)) : 0;
    if (hasNewFirstRow && index === 0) this.indexInView.publish(0);
    this.rows.publish({ status, list: { ...list, items } });
    // Only after the new rows: in the old ones, this index belongs to another post.
    if (hasNewFirstRow && index > 0) this.indexInView.publish(index);
  }

  /**
   * Keeps the row in view if the user swipes on while posts load below a new post: the rows up to the one in view stay,
   * and the loaded posts follow.
   */
  #keepRowInView(items: readonly PostRow[]) {
    const rowInView = this.#items[this.indexInView.value];
    if (!rowInView || items[0] !== this.#items[0] || items.includes(rowInView)) return items;
    const rowsUpToView = this.#items.slice(0, this.indexInView.value + 1);
    const keptIds = rowsUpToView.map(idOfRow);
    return [...rowsUpToView, ...items.filter(({ postId }) => !keptIds.includes(postId))];
  }

  #withTopRow(items: readonly PostRow[]) {
    const top = this.#topRow;
    if (!top) return items;
    return [top, ...items.filter(({ postId }) => postId !== top.postId)];
  }

  /** The row in view stays in view. If it is removed itself, the next row takes its place. */
  remove(postId: Id) {
    if (this.#topRow?.postId === postId) this.#topRow = undefined;
    const { list } = this.rows.value;
    const items = list.items.filter((row) => row.postId !== postId);
    if (items.length === list.items.length) return;
    const index = this.indexInView.value;
    const removedAbove = list.items.slice(0, index).filter((row) => row.postId === postId).length;
    this.indexInView.publish(Math.max(0, Math.min(index - removedAbove, items.length - 1)));
    this.rows.change({ list: { ...list, items } });
    if (items.length === 0 && list.pageInfo.hasNextPage) void this.loadMore();
  }

  #removePostsOf(userId: Id) {
    for (const { postId } of this.#items)
      if (locate(PostStore).get(postId)?.author.id === userId) this.remove(postId);
  }
}
