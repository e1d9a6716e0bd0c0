import { logError } from '../logging/logger';
import {
  appendPage,
  emptyList,
  firstPage,
  nextPage,
  usualPage,
  type CursorInput,
  type Id,
  type PaginatedList,
} from '../paging';
import { failed, type Result } from '../result';
import { loadMany } from './loadMany';
import { loadNew } from './loadNew';

/** A list that grows page by page, as a view model keeps it. */
export interface PagedState<Item> {
  readonly list: PaginatedList<Item>;
  readonly status: 'notStarted' | 'pending' | 'loaded' | 'failed';
}

/** A list that begins, also anew. Its rows are new each time: views tell by the same ones that a load has brought nothing. */
export const notLoadedYet = (): PagedState<never> => ({
  list: { ...emptyList, items: [] },
  status: 'notStarted',
});

type Page<Item, Failure> = Result<Failure, PaginatedList<Item>>;

interface Source<Item, Failure> {
  /** The list stays in the view model, where the presenter changes single items as well. */
  read: () => PagedState<Item>;
  write: (state: PagedState<Item>) => void;
  fetch: (cursor: CursorInput) => Promise<Page<Item, Failure>>;
  /** Where items may move or go while people scroll: then none comes twice, and the list goes on after one that has gone. */
  idOf?: (item: Item) => Id;
  pageSize?: number;
  /** Hears of an answer before the list shows it, and of none that was overtaken. */
  onAnswer?(answer: Page<Item, Failure>): void;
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
  #latest: Promise<Page<Item, Failure>> | undefined;
  /** What the running load brings: other rows, or once more those that are there. */
  #running: 'more' | 'same' | undefined;

  constructor(source: Source<Item, Failure>) {
    this.#source = source;
    this.#pageSize = source.pageSize ?? usualPage;
  }

  /** Waits for the load that is running, if there is one: a list may ask more often than it needs to. */
  loadNextPage(): Promise<Page<Item, Failure>> {
    if (this.#latest && this.#running)
      return this.#running === 'more' ? this.#latest : this.#latest.then(() => this.loadNextPage());
    this.#showPending();
    return this.#load(nextPage(this.#source.read().list, this.#pageSize), appendPage);
  }

  /** Begins anew, for a refresh or another search. What an earlier load still brings is dropped. */
  reload(): Promise<Page<Item, Failure>> {
    this.#showPending();
    return this.#load(firstPage(this.#pageSize), (_, page) => page);
  }

  /** Reads again as much as is loaded, without a sign of it: whoever has scrolled down stays where they are. */
  refresh(): Promise<Page<Item, Failure>> {
    const { length } = this.#source.read().list.items;
    // A page that somebody waits for comes along.
    const isMoreAwaited = length === 0 || this.#running === 'more';
    const limit = length + (isMoreAwaited ? this.#pageSize : 0);
    return this.#load(
      firstPage(Math.max(this.#pageSize, limit)),
      (_, page) => page,
      isMoreAwaited ? 'more' : 'same',
    );
  }

  #showPending() {
    const { read, write } = this.#source;
    write({ ...read(), status: 'pending' });
  }

  #load(
    cursor: CursorInput,
    join: (list: PaginatedList<Item>, page: PaginatedList<Item>) => PaginatedList<Item>,
    brings: 'more' | 'same' = 'more',
  ) {
    const { read, write, fetch, idOf, onAnswer } = this.#source;
    this.#running = brings;
    const ask = () => (idOf ? loadNew(cursor, fetch, idOf, read().list.items) : loadMany(cursor, fetch));
    const load: Promise<Page<Item, Failure>> = answerOf(ask).then((answer) => {
      if (this.#latest !== load) return this.#latest!;
      this.#running = undefined;
      onAnswer?.(answer);
      const { list } = read();
      if ('value' in answer) write({ list: join(list, answer.value), status: 'loaded' });
      else write({ list, status: 'failed' });
      return answer;
    });
    this.#latest = load;
    return load;
  }
}

/** What throws has failed too: the list can be tried again. */
async function answerOf<Item, Failure>(
  fetch: () => Promise<Page<Item, Failure>>,
): Promise<Page<Item, Failure>> {
  try {
    return await fetch();
  } catch (error) {
    logError(error, 'loading a list');
    return failed(error as Failure);
  }
}
