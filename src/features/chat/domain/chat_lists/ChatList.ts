import { isEqual, reuseUnchangedItems } from '../../../../core/equality';
import { firstPage, type CursorInput, type Id, type PaginatedList } from '../../../../core/paging';
import { mapSuccess, success, type Result } from '../../../../core/result';
import { SearchedList } from '../../../../core/lists/SearchedList';
import { SerialTaskQueue } from '../../../../core/SerialTaskQueue';
import { loadPageIntoStore } from '../../../../core/state/loadIntoStore';
import { locate } from '../../../../dependency_injection/locator';
import { chatTypes, type ChatType, type ListedChat } from '../chat';
import { ChatStore, putChat } from '../ChatStore';
import type { ParsedChat } from '../parseChat';
import { retainEntitiesOf } from '../putMessages';
import { UnreadChatsStore } from '../unread/UnreadChatsStore';
import { mergeNewestChats } from './mergeNewestChats';

type Page<Item> = Result<unknown, PaginatedList<Item>>;

const pageSize = 20;
const newest = firstPage(pageSize);

/** A list of the chat tab. It is kept for the whole session, and stays up to date while it is shown. */
export abstract class ChatList {
  readonly #list = new SearchedList((text, cursor) => this.#fetch(text, cursor), {
    idOf: ({ id }) => id,
    pageSize,
  });
  readonly chats = this.#list.state;
  /** Refreshes and page loads run one at a time. Otherwise they would discard each other's responses. */
  readonly #turns = new SerialTaskQueue();
  #isRefreshDue = false;
  /** True if any chat may have changed since the last load, so that loading only the newest isn't enough. */
  #needsFullReload = true;
  #nextPage: Promise<unknown> | undefined;

  constructor() {
    locate(ChatStore).retain(() => this.#items.map(({ id }) => id));
    retainEntitiesOf(() => this.#items.flatMap(({ messages }) => messages.items));
  }

  protected readonly kinds: readonly ChatType[] = chatTypes;

  protected abstract ask(searchText: string, cursor: CursorInput): Promise<Page<ParsedChat>>;

  /** Applies live updates to a response that may be older than them. */
  protected applyLiveUpdates = (chats: readonly ListedChat[]) => chats;

  /** Refreshes the list when unread counts change, as with each new message. Returns an unsubscribe function. */
  protected follow(): () => void {
    const store = locate(UnreadChatsStore);
    const countUnread = () => store.value.filter(({ chatType }) => this.kinds.includes(chatType));
    let before = countUnread();
    return store.subscribe(() => {
      const now = countUnread();
      // A lower count means another kind of change, and any chat may be affected.
      const hasGrown = before.every(({ chatId, unreadMessagesCount }) =>
        now.some((chat) => chat.chatId === chatId && chat.unreadMessagesCount >= unreadMessagesCount),
      );
      if (!hasGrown) this.refresh();
      else if (!isEqual(now, before)) this.#readAgain();
      before = now;
    });
  }

  /** To be called when the list appears: loads or refreshes it. Returns a function to call when it disappears. */
  keepUpdated() {
    if (this.#items.length === 0 && this.chats.value.status !== 'loaded') void this.loadNextPage();
    else this.refresh();
    return this.follow();
  }

  loadNextPage() {
    this.#nextPage ??= this.#turns
      .runSerially(() => this.#list.loadNextPage())
      .finally(() => (this.#nextPage = undefined));
    return this.#nextPage;
  }

  /** Starts over, at the user's request. */
  reload(): Promise<unknown> {
    return this.#list.reload();
  }

  search = this.#list.search;
  /** The underlying list, for `SpokenSearch`. */
  readonly searched = this.#list;

  find = (chatId: Id) => this.#items.find(({ id }) => id === chatId);

  /** Removes a chat that the user has left. */
  remove(chatId: Id) {
    if (!this.find(chatId) && this.chats.value.status !== 'pending') return;
    this.changeChats((chats) => chats.filter(({ id }) => id !== chatId));
    // A response in flight may still contain the removed chat: discard it and load again.
    this.#needsFullReload = true;
    void this.#read();
  }

  /** Reloads the list in the background, without a loading indicator. */
  refresh() {
    this.#needsFullReload = true;
    this.#readAgain();
  }

  protected changeChats(change: (chats: readonly ListedChat[]) => readonly ListedChat[]) {
    this.#list.changeItems(change);
  }

  #readAgain() {
    if (this.#isRefreshDue) return;
    this.#isRefreshDue = true;
    void this.#turns.runSerially(async () => {
      this.#isRefreshDue = false;
      await this.#read();
    });
  }

  async #read() {
    await this.#list.refresh();
    // A long list takes several requests, so the first response may be outdated now.
    this.changeChats(this.applyLiveUpdates);
  }

  get #items() {
    return this.chats.value.list.items;
  }

  async #fetch(searchText: string, cursor: CursorInput): Promise<Page<ListedChat>> {
    const load = (from: CursorInput) =>
      mapSuccess(
        loadPageIntoStore(() => this.ask(searchText, from), putChat),
        (page) => ({ ...page, items: this.applyLiveUpdates(page.items) }),
      );
    if (!cursor.id) {
      // In a long list, load only the newest page. Otherwise each new message would reload every chat.
      if (
        !this.#needsFullReload &&
        this.chats.value.status === 'loaded' &&
        this.#items.length > newest.limit
      ) {
        const top = await load(newest);
        if ('failure' in top) return top;
        const joined = mergeNewestChats(this.chats.value.list, top.value);
        if (joined) return success(joined);
      }
      this.#needsFullReload = false;
    }
    const page = await load(cursor);
    if ('failure' in page) this.#needsFullReload = true;
    return mapSuccess(page, ({ items, pageInfo }) => ({
      items: reuseUnchangedItems(this.#items, items),
      pageInfo,
    }));
  }
}
