import { Debouncer } from '../Debouncer';
import { notLoadedYet, PagedLoader, type PagedState } from './PagedLoader';
import type { CursorInput, Id, PaginatedList } from '../paging';
import type { Result } from '../result';
import { ObservableStore } from '../state/ObservableStore';

/**
 * A paged list that people search as they type: chats, people, circles, pictures. It asks half a second after the last
 * letter. The newest text wins, whichever answer comes first, and one that was taken back isn't searched for.
 *
 *     readonly people = new SearchedList(searchUsers);
 */
export class SearchedList<Item, Failure> {
  readonly state = new ObservableStore<PagedState<Item>>(notLoadedYet());
  /** What stands in the field: `ListSearchField`. */
  readonly typed = new ObservableStore('');
  /** The rows that still show were found for another text, and may go any moment: `FoundRows`. */
  readonly isSearching = new ObservableStore(false);
  readonly #loader: PagedLoader<Item, Failure>;
  readonly #typing = new Debouncer();
  #text = '';
  /** What the list that shows was searched for; nothing once a search has failed. */
  #found: string | undefined = '';
  /** A search that has failed, until the list has heard of it. */
  #failed: Result<Failure, PaginatedList<Item>> | undefined;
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
        this.#tellSearching();
      },
      fetch: (cursor) => find(this.#text, cursor),
      onAnswer: (answer) => this.#note(answer),
      ...options,
    });
  }

  /** To be told of each change of the field. */
  readonly search = (text: string) => {
    this.typed.publish(text);
    if (text === this.#text) return this.stopTyping();
    this.#isTyping = true;
    this.#tellSearching();
    this.#typing.debounceAction(() => {
      this.#isTyping = false;
      this.#text = text;
      void this.reload();
    });
  };

  /** The field is gone: what was typed last isn't searched for any more. */
  readonly stopTyping = () => {
    this.#typing.cancel();
    this.#isTyping = false;
    this.#tellSearching();
  };

  /** The first answer after a failed search is that failure: the list offers to try again, and doesn't do so by itself. */
  readonly loadNextPage = () => {
    const failed = this.#failed;
    this.#failed = undefined;
    return failed ? Promise.resolve(failed) : this.#loader.loadNextPage();
  };

  /** Begins anew with the same text, as the user asked. */
  readonly reload = () => this.#loader.reload();

  /** Reads again what is loaded, without a sign of it. */
  readonly refresh = () => this.#loader.refresh();

  changeItems(change: (items: readonly Item[]) => readonly Item[]) {
    const { list } = this.state.value;
    this.state.change({ list: { ...list, items: change(list.items) } });
  }

  #tellSearching() {
    const isOutdated = this.#found !== undefined && this.#found !== this.#text;
    const isAsking = this.state.value.status === 'pending' && isOutdated;
    this.isSearching.publish(this.#isTyping || isAsking);
  }

  /** What was found for another text would stand there as if it were the answer. */
  #note(answer: Result<Failure, PaginatedList<Item>>) {
    this.#failed = undefined;
    if ('value' in answer) {
      this.#found = this.#text;
    } else if (this.#found !== undefined && this.#found !== this.#text) {
      this.#found = undefined;
      this.#failed = answer;
      this.state.change({ list: notLoadedYet().list });
    }
  }
}
