import { isEqual, keepEqual } from '../../../../core/equality';
import { firstPage, type CursorInput, type Id, type PaginatedList } from '../../../../core/paging';
import { mapSuccess, success, type Result } from '../../../../core/result';
import { SearchedList } from '../../../../core/lists/SearchedList';
import { SerialTaskQueue } from '../../../../core/SerialTaskQueue';
import { putPage } from '../../../../core/state/putAnswer';
import { locate } from '../../../../dependency_injection/locator';
import { chatTypes, type ChatType, type ListedChat } from '../chat';
import { ChatStore, putChat } from '../ChatStore';
import type { ChatAnswer } from '../parseChat';
import { keepForMessages } from '../putMessages';
import { UnreadChatsStore } from '../unread/UnreadChatsStore';
import { joinNewestChats } from './joinNewestChats';

type Page<Item> = Result<unknown, PaginatedList<Item>>;

const pageSize = 20;
const newest = firstPage(pageSize);

/** One of the lists of the chat tab. It lives as long as the session, and is current while it is shown. */
export abstract class ChatList {
  readonly #list = new SearchedList((text, cursor) => this.#fetch(text, cursor), {
    idOf: ({ id }) => id,
    pageSize,
  });
  readonly chats = this.#list.state;
  /** A refresh doesn't cost the page that somebody waits for, nor the other way round. */
  readonly #turns = new SerialTaskQueue();
  #isRefreshDue = false;
  /** Nobody has told what became of the chats since they were read: news alone don't make the list current. */
  #isBehind = true;
  #nextPage: Promise<unknown> | undefined;

  constructor() {
    locate(ChatStore).keepFor(() => this.#items.map(({ id }) => id));
    keepForMessages(() => this.#items.flatMap(({ messages }) => messages.items));
  }

  /** Which chats it lists. */
  protected readonly kinds: readonly ChatType[] = chatTypes;

  protected abstract ask(searchText: string, cursor: CursorInput): Promise<Page<ChatAnswer>>;

  /** Adds to an answer what has come since it was asked for. */
  protected withNews = (chats: readonly ListedChat[]) => chats;

  /** Follows what changes the list; answers how to stop. A new message always changes an unread count. */
  protected follow(): () => void {
    const store = locate(UnreadChatsStore);
    const countUnread = () => store.value.filter(({ chatType }) => this.kinds.includes(chatType));
    let before = countUnread();
    return store.subscribe(() => {
      const now = countUnread();
      // A count that falls tells of something else, in whichever chat.
      const hasGrown = before.every(({ chatId, unreadMessagesCount }) =>
        now.some((chat) => chat.chatId === chatId && chat.unreadMessagesCount >= unreadMessagesCount),
      );
      if (!hasGrown) this.refresh();
      else if (!isEqual(now, before)) this.#readAgain();
      before = now;
    });
  }

  /** The list is on the screen: the first time it loads. Answers what to call when it is there no longer. */
  show() {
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

  /** Begins anew, as the user asked. */
  reload(): Promise<unknown> {
    return this.#list.reload();
  }

  search = this.#list.search;
  /** What the search has come to. */
  readonly searched = this.#list;

  find = (chatId: Id) => this.#items.find(({ id }) => id === chatId);

  /** Takes a chat off the list that the user has left. */
  remove(chatId: Id) {
    if (!this.find(chatId) && this.chats.value.status !== 'pending') return;
    this.changeChats((chats) => chats.filter(({ id }) => id !== chatId));
    // An answer on its way would bring it back, and goes with all else that it tells.
    this.#isBehind = true;
    void this.#read();
  }

  /** For what nobody asked for: it shows only in what has changed. */
  refresh() {
    this.#isBehind = true;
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
    // A long list comes in several answers, and the first is old by then.
    this.changeChats(this.withNews);
  }

  get #items() {
    return this.chats.value.list.items;
  }

  async #fetch(searchText: string, cursor: CursorInput): Promise<Page<ListedChat>> {
    const load = (from: CursorInput) =>
      mapSuccess(
        putPage(() => this.ask(searchText, from), putChat),
        (page) => ({ ...page, items: this.withNews(page.items) }),
      );
    if (!cursor.id) {
      // Of hundreds of chats each message would bring them all.
      if (!this.#isBehind && this.chats.value.status === 'loaded' && this.#items.length > newest.limit) {
        const top = await load(newest);
        if ('failure' in top) return top;
        const joined = joinNewestChats(this.chats.value.list, top.value);
        if (joined) return success(joined);
      }
      this.#isBehind = false;
    }
    const page = await load(cursor);
    if ('failure' in page) this.#isBehind = true;
    return mapSuccess(page, ({ items, pageInfo }) => ({ items: keepEqual(this.#items, items), pageInfo }));
  }
}
