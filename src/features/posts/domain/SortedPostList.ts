import type { CursorInput, Id, PaginatedList } from '../../../core/paging';
import { successOrNull, type Result } from '../../../core/result';
import { ObservableStore } from '../../../core/state/ObservableStore';
import type { Post } from './post';
import { PostList } from './PostList';

/** As the back end names the orders, and as people find them in the menu. */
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
  /** The order that the person saw these posts in last. */
  readonly fetchSorting: () => Promise<Result<unknown, PostsSortingType>>;
  readonly onSeen?: (post: Post) => void;
  readonly leavesOutBlocked?: boolean;
}

/** Posts in an order that people choose, here or in the viewer. */
export class SortedPostList extends PostList {
  /** Undefined until the last one is known. No post is asked for before: it would come in another order than this says. */
  readonly sorting: ObservableStore<PostsSortingType | undefined>;

  constructor({ fetch, fetchSorting, ...others }: Source) {
    const sorting = new ObservableStore<PostsSortingType | undefined>(undefined);
    let asking: Promise<void> | undefined;
    const ask = async () => {
      const last = successOrNull(await fetchSorting()) ?? 'TRENDING_THIS_WEEK';
      // Somebody may have chosen one meanwhile.
      if (!sorting.value) sorting.publish(last);
    };
    super({
      fetch: async (cursor) => {
        if (!sorting.value) await (asking ??= ask());
        return fetch(cursor, sorting.value!);
      },
      ...others,
    });
    this.sorting = sorting;
  }

  sortBy(sorting: PostsSortingType) {
    this.sorting.publish(sorting);
    return this.restart();
  }
}
