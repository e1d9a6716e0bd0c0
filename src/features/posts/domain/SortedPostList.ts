import type { CursorInput, Id, PaginatedList } from '../../../core/paging';
import { successOrNull, type Result } from '../../../core/result';
import { ObservableStore } from '../../../core/state/ObservableStore';
import type { Post } from './post';
import { PostList } from './PostList';

/** The back end's names of the sort orders, in the order of the menu. */
export const allPostsSortingTypes = [
  'POPULARITY_ALL_TIME',
  'NEW',
  'TRENDING_THIS_WEEK',
  'TRENDING_THIS_MONTH',
] as const;
export type PostsSortingType = (typeof allPostsSortingTypes)[number];

interface Source {
  readonly fetch: (
    cursor: CursorInput,
    sorting: PostsSortingType,
  ) => Promise<Result<unknown, PaginatedList<Id>>>;
  /** Loads the sort order that the user last used for these posts. */
  readonly fetchSorting: () => Promise<Result<unknown, PostsSortingType>>;
  readonly onView?: (post: Post) => void;
  readonly excludesBlockedUsers?: boolean;
}

/** A `PostList` whose sort order the user can choose, on its page or in the viewer. */
export class SortedPostList extends PostList {
  /** Undefined until the last used order has loaded. Posts load only after that, so that they match this order. */
  readonly sorting: ObservableStore<PostsSortingType | undefined>;

  constructor({ fetch, fetchSorting, ...otherOptions }: Source) {
    const sorting = new ObservableStore<PostsSortingType | undefined>(undefined);
    let sortingRequest: Promise<void> | undefined;
    const loadSorting = async () => {
      const lastUsed = successOrNull(await fetchSorting()) ?? 'TRENDING_THIS_WEEK';
      // Keep an order that the user has chosen in the meantime.
      if (!sorting.value) sorting.publish(lastUsed);
    };
    super({
      fetch: async (cursor) => {
        if (!sorting.value) await (sortingRequest ??= loadSorting());
        return fetch(cursor, sorting.value!);
      },
      ...otherOptions,
    });
    this.sorting = sorting;
  }

  sortBy(sorting: PostsSortingType) {
    this.sorting.publish(sorting);
    return this.clearAndReload();
  }
}
