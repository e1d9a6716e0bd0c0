import { logError } from '../logging/logger';
import {
  appendPage,
  emptyList,
  firstPage,
  nextPage,
  defaultPageSize,
  withNeedsRetry,
  type CursorInput,
  type Id,
  type PaginatedList,
} from '../paging';
import { failed, type Result } from '../result';
import { loadInBatches } from './loadInBatches';
import { loadWithoutDuplicates } from './loadWithoutDuplicates';

/** The state of a paged list in a view model. */
export interface PagedState<Item> {
  readonly list: PaginatedList<Item>;
  readonly status: 'notStarted' | 'pending' | 'loaded' | 'failed';
}

/** The initial state, also after a reset. */
export const notLoadedYet: PagedState<never> = { list: emptyList, status: 'notStarted' };

type Page<Item, Failure> = Result<Failure, PaginatedList<Item>>;

interface Source<Item, Failure> {
  /** The list is stored in the view model, where the presenter can also change single items. */
  read: () => PagedState<Item>;
  write: (state: PagedState<Item>) => void;
  fetch: (cursor: CursorInput) => Promise<Page<Item, Failure>>;
  /** Needed if items can move or be deleted: avoids duplicates, and continues after a deleted last item. */
  idOf?: (item: Item) => Id;
  pageSize?: number;
  /** Called with each response before the list is updated, but not with stale responses. */
  onResponse?(page: Page<Item, Failure>): void;
}

/**
 * Loads a presenter's list page by page, one at a time:
 *
 *     readonly #myCircles = new PagedLoader({
 *       read: () => this.viewModel.myCircles,
 *       write: (myCircles) => this.emitIfNotClosed({ myCircles }),
 *       fetch: loadMyCircles,
 *     });
 */
export class PagedLoader<Item, Failure> {
  readonly #source: Source<Item, Failure>;
  readonly #pageSize: number;
  #latestLoad: Promise<Page<Item, Failure>> | undefined;
  /** What the load in flight returns: more rows, or only the current ones. */
  #loadInFlight: 'moreRows' | 'sameRows' | undefined;

  constructor(source: Source<Item, Failure>) {
    this.#source = source;
    this.#pageSize = source.pageSize ?? defaultPageSize;
  }

  /** Loads the next page. Never starts a second load in parallel, because lists may call this too often. */
  loadNextPage(): Promise<Page<Item, Failure>> {
    if (this.#latestLoad && this.#loadInFlight)
      return this.#loadInFlight === 'moreRows'
        ? this.#latestLoad
        : this.#latestLoad.then(() => this.loadNextPage());
    this.#showPending();
    return this.#load(nextPage(this.#source.read().list, this.#pageSize), appendPage);
  }

  /** Starts over with the first page, for a refresh or a new search. Responses of earlier loads are ignored. */
  reload(): Promise<Page<Item, Failure>> {
    this.#showPending();
    return this.#load(firstPage(this.#pageSize), (_, page) => page);
  }

  /** Reloads all loaded rows without a loading state, so that the scroll position stays the same. */
  refresh(): Promise<Page<Item, Failure>> {
    const { length } = this.#source.read().list.items;
    // Include the next page if it is loading.
    const addsPage = length === 0 || this.#loadInFlight === 'moreRows';
    const limit = length + (addsPage ? this.#pageSize : 0);
    return this.#load(
      firstPage(Math.max(this.#pageSize, limit)),
      (_, page) => page,
      addsPage ? 'moreRows' : 'sameRows',
    );
  }

  #showPending() {
    const { read, write } = this.#source;
    write({ list: withNeedsRetry(read().list, false), status: 'pending' });
  }

  #load(
    cursor: CursorInput,
    mergePage: (list: PaginatedList<Item>, page: PaginatedList<Item>) => PaginatedList<Item>,
    expectedRows: 'moreRows' | 'sameRows' = 'moreRows',
  ) {
    const { read, write, fetch, idOf, onResponse } = this.#source;
    this.#loadInFlight = expectedRows;
    const fetchPage = () =>
      idOf ? loadWithoutDuplicates(cursor, fetch, idOf, read().list.items) : loadInBatches(cursor, fetch);
    const load: Promise<Page<Item, Failure>> = catchErrors(fetchPage).then((page) => {
      if (this.#latestLoad !== load) return this.#latestLoad!;
      this.#loadInFlight = undefined;
      onResponse?.(page);
      const { list } = read();
      if ('value' in page) write({ list: mergePage(list, page.value), status: 'loaded' });
      else write({ list: expectedRows === 'moreRows' ? withNeedsRetry(list, true) : list, status: 'failed' });
      return page;
    });
    this.#latestLoad = load;
    return load;
  }
}

/** Converts a thrown error into a failure, so that the list can be loaded again. */
async function catchErrors<Item, Failure>(
  fetch: () => Promise<Page<Item, Failure>>,
): Promise<Page<Item, Failure>> {
  try {
    return await fetch();
  } catch (error) {
    logError(error, 'loading a list');
    return failed(error as Failure);
  }
}
