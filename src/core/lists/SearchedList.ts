import { Debouncer } from '../Debouncer';
import { notLoadedYet, PagedLoader, type PagedState } from './PagedLoader';
import type { CursorInput, PaginatedList } from '../paging';
import type { Result } from '../result';
import { ObservableStore } from '../state/ObservableStore';

/**
 * A paged list that people search as they type: chats, people, circles, pictures. It asks half a second after the last
 * letter. The newest text wins, whichever answer comes first, and one that was taken back isn't searched for.
 *
 *     readonly people = new SearchedList(searchUsers);
 */
export class SearchedList<Item, Failure> {
  readonly state = new ObservableStore<PagedState<Item>>(notLoadedYet);
  /** What stands in the field: `ListSearchField`. */
  readonly typed = new ObservableStore('');
  /** The rows that still show were found for another text, and may go any moment: `FoundRows`. */
  readonly isSearching = new ObservableStore(false);
  readonly #loader: PagedLoader<Item, Failure>;
  readonly #typing = new Debouncer();
  #text = '';
  /** What the list that shows was searched for. */
  #found = '';
  #isTyping = false;

  constructor(find: (text: string, cursor: CursorInput) => Promise<Result<Failure, PaginatedList<Item>>>) {
    this.#loader = new PagedLoader({
      read: () => this.state.value,
      write: (state) => {
        this.state.publish(state);
        this.#tellSearching();
      },
      fetch: async (cursor) => {
        const text = this.#text;
        const answer = await find(text, cursor);
        if ('value' in answer && text === this.#text) this.#found = text;
        return answer;
      },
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

  /** After a search that failed, the list that still shows belongs to another text and has no next page of this one. */
  readonly loadNextPage = () => {
    const isOutdated = this.state.value.status === 'failed' && this.#found !== this.#text;
    return isOutdated ? this.reload() : this.#loader.loadNextPage();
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
    const isAsking = this.state.value.status === 'pending' && this.#found !== this.#text;
    this.isSearching.publish(this.#isTyping || isAsking);
  }
}
