import { Debouncer } from '../Debouncer';
import { notLoadedYet, PagedLoader, type PagedState } from './PagedLoader';
import { emptyList, type CursorInput, type Id, type PaginatedList } from '../paging';
import type { Result } from '../result';
import { ObservableStore } from '../state/ObservableStore';

/**
 * A paged list that is searched while the user types, such as chats or people. Searches half a second after the last
 * keystroke, unless the text was changed back. Responses to earlier texts are ignored.
 *
 *     readonly people = new SearchedList(searchUsers);
 */
export class SearchedList<Item, Failure> {
  readonly state = new ObservableStore<PagedState<Item>>(notLoadedYet);
  /** The text in the `ListSearchField`. */
  readonly searchText = new ObservableStore('');
  /** True while the visible rows belong to an earlier text. See `SearchableRows`. */
  readonly isSearching = new ObservableStore(false);
  readonly #loader: PagedLoader<Item, Failure>;
  readonly #debouncer = new Debouncer();
  #searchedText = '';
  /** The text that the visible rows belong to, or undefined after a failed search. */
  #visibleText: string | undefined = '';
  #isTyping = false;

  /** The options are those of a `PagedLoader`. */
  constructor(
    find: (text: string, cursor: CursorInput) => Promise<Result<Failure, PaginatedList<Item>>>,
    options: { idOf?: (item: Item) => Id; pageSize?: number } = {},
  ) {
    this.#loader = new PagedLoader({
      read: () => this.state.value,
      write: (state) => {
        this.state.publish(state);
        this.#updateIsSearching();
      },
      fetch: (cursor) => find(this.#searchedText, cursor),
      onResponse: (page) => this.#handlePage(page),
      ...options,
    });
  }

  /** Call this with each change of the search field. */
  readonly search = (text: string) => {
    this.searchText.publish(text);
    if (text === this.#searchedText) return this.cancelPendingSearch();
    this.#isTyping = true;
    this.#updateIsSearching();
    this.#debouncer.debounceAction(() => {
      this.#isTyping = false;
      this.#searchedText = text;
      void this.reload();
    });
  };

  /** Cancels a search that has not started yet, for example when the search field unmounts. */
  readonly cancelPendingSearch = () => {
    this.#debouncer.cancel();
    this.#isTyping = false;
    this.#updateIsSearching();
  };

  readonly loadNextPage = () => this.#loader.loadNextPage();

  /** Starts over with the same text, when the user asks for it. */
  readonly reload = () => this.#loader.reload();

  /** Reloads all loaded rows without a loading state. */
  readonly refresh = () => this.#loader.refresh();

  changeItems(change: (items: readonly Item[]) => readonly Item[]) {
    const { list } = this.state.value;
    this.state.change({ list: { ...list, items: change(list.items) } });
  }

  #updateIsSearching() {
    const areRowsOutdated = this.#visibleText !== undefined && this.#visibleText !== this.#searchedText;
    const isLoading = this.state.value.status === 'pending' && areRowsOutdated;
    this.isSearching.publish(this.#isTyping || isLoading);
  }

  /** Clears the old rows after a failed search. Otherwise they would look like results for the new text. */
  #handlePage(page: Result<Failure, PaginatedList<Item>>) {
    if ('value' in page) {
      this.#visibleText = this.#searchedText;
    } else if (this.#visibleText !== undefined && this.#visibleText !== this.#searchedText) {
      this.#visibleText = undefined;
      this.state.change({ list: emptyList });
    }
  }
}
