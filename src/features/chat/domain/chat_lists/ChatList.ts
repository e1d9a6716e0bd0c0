import { Debouncer } from '../../../../core/Debouncer';
import { keepEqual } from '../../../../core/equality';
import { notLoadedYet, PagedLoader, type PagedState } from '../../../../core/PagedLoader';
import type { CursorInput, Id, PaginatedList } from '../../../../core/paging';
import { success, type Result } from '../../../../core/result';
import { SerialTaskQueue } from '../../../../core/SerialTaskQueue';
import { keepPage } from '../../../../core/state/keepAnswer';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { locate } from '../../../../dependency_injection/locator';
import { CircleStore } from '../../../circles/domain/CircleStore';
import type { Chat } from '../chat';
import { keepChat } from '../keepChat';
import { keepForMessages } from '../keepMessages';
import type { ChatAnswer } from '../parseChat';
import { UnreadChatsStore } from '../unread/UnreadChatsStore';

type Page<Item> = Result<unknown, PaginatedList<Item>>;

/** One of the lists of the chat tab. It lives as long as the session, and is current while it is shown. */
export abstract class ChatList {
  readonly chats = new ObservableStore<PagedState<Chat>>(notLoadedYet);
  readonly #loader = new PagedLoader<Chat, unknown>({
    read: () => this.chats.value,
    write: (state) => this.chats.publish(state),
    fetch: (cursor) => this.#fetch(cursor),
  });
  readonly #typing = new Debouncer();
  #searchText = '';
  /** A refresh doesn't cost the page that somebody waits for, nor the other way round. */
  readonly #turns = new SerialTaskQueue();
  #isRefreshDue = false;
  #nextPage: Promise<unknown> | undefined;

  constructor() {
    locate(CircleStore).keepFor(() => this.#items.map(({ circleId }) => circleId));
    keepForMessages(() => this.#items.flatMap(({ messages }) => messages.items));
  }

  protected abstract ask(searchText: string, cursor: CursorInput): Promise<Page<ChatAnswer>>;

  /** Follows what changes the list; answers how to stop. A new message always changes an unread count. */
  protected follow(): () => void {
    return locate(UnreadChatsStore).subscribe(() => this.refresh());
  }

  /** The list is on the screen: the first time it loads. Answers what to call when it is there no longer. */
  show() {
    if (this.#items.length === 0 && this.chats.value.status !== 'loaded') void this.loadNextPage();
    else this.refresh();
    return this.follow();
  }

  loadNextPage() {
    this.#nextPage ??= this.#turns
      .runSerially(() => this.#loader.loadNextPage())
      .finally(() => (this.#nextPage = undefined));
    return this.#nextPage;
  }

  /** Begins anew, as the user asked. */
  reload = () => this.#loader.reload();

  /** Searches half a second after the last letter. A text that was taken back isn't searched for. */
  search(text: string) {
    if (text === this.#searchText) {
      this.#typing.cancel();
      return;
    }
    this.#typing.debounceAction(() => {
      this.#searchText = text;
      void this.#loader.reload();
    });
  }

  /** Takes a chat off the list that the user has left. */
  remove(chatId: Id) {
    this.changeChats((chats) => chats.filter(({ id }) => id !== chatId));
  }

  /** For what nobody asked for: it shows only in what has changed. */
  protected refresh() {
    if (this.#isRefreshDue) return;
    this.#isRefreshDue = true;
    void this.#turns.runSerially(() => {
      this.#isRefreshDue = false;
      return this.#loader.refresh();
    });
  }

  protected changeChats(change: (chats: readonly Chat[]) => readonly Chat[]) {
    const { list } = this.chats.value;
    this.chats.publish({ ...this.chats.value, list: { ...list, items: change(list.items) } });
  }

  get #items() {
    return this.chats.value.list.items;
  }

  async #fetch(cursor: CursorInput): Promise<Page<Chat>> {
    const page = await keepPage(() => this.ask(this.#searchText, cursor), keepChat);
    if ('failure' in page) return page;
    if (!cursor.id) return success({ ...page.value, items: keepEqual(this.#items, page.value.items) });
    // A chat with a new message moves up, and what followed it comes again.
    const known = new Set(this.#items.map(({ id }) => id));
    const items = page.value.items.filter(({ id }) => !known.has(id));
    const { hasNextPage, lastId } = page.value.pageInfo;
    if (items.length === 0 && hasNextPage) return this.#fetch({ ...cursor, id: lastId });
    return success({ ...page.value, items });
  }
}
