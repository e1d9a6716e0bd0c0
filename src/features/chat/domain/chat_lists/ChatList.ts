import { isAppInForeground } from '../../../../core/device/appLifecycle';
import { isEqual, reuseUnchangedItems } from '../../../../core/equality';
import { firstPage, type CursorInput, type Id, type PaginatedList } from '../../../../core/paging';
import { mapSuccess, success, type Result } from '../../../../core/result';
import { SearchedList } from '../../../../core/lists/SearchedList';
import { SerialTaskQueue } from '../../../../core/SerialTaskQueue';
import { loadPageIntoStore } from '../../../../core/state/loadIntoStore';
import { locate } from '../../../../dependency_injection/locator';
import { joinedCircles } from '../../../circles/domain/joinCircle';
import { chatTypes, type ChatType, type ListedChat } from '../chat';
import { ChatStore, putChat } from '../ChatStore';
import type { ParsedChat } from '../parseChat';
import { ownMessageChanges } from '../open_chat/ownMessageChanges';
import { retainEntitiesOf } from '../putMessages';
import { UnreadChatsStore } from '../unread/UnreadChatsStore';
import { mergeNewestChats } from './mergeNewestChats';

type Page<Item> = Result<unknown, PaginatedList<Item>>;

const pageSize = 20;
const newestPageCursor = firstPage(pageSize);

/** A list of the chat tab. It is kept for the whole session, and stays up to date while it is shown. */
export abstract class ChatList {
  readonly #list = new SearchedList((text, cursor) => this.#fetch(text, cursor), {
    idOf: ({ id }) => id,
    pageSize,
  });
  readonly chats = this.#list.state;
  /** Refreshes and page loads run one at a time. Otherwise they would discard each other's responses. */
  readonly #queue = new SerialTaskQueue();
  #isRefreshQueued = false;
  /** True if any chat may have changed since the last load, so that loading only the newest isn't enough. */
  #needsFullReload = true;
  #nextPageLoad: Promise<unknown> | undefined;

  constructor() {
    locate(ChatStore).retain(() => this.#items.map(({ id }) => id));
    retainEntitiesOf(() => this.#items.flatMap(({ messages }) => messages.items));
  }

  protected readonly chatTypes: readonly ChatType[] = chatTypes;

  protected abstract fetchPage(searchText: string, cursor: CursorInput): Promise<Page<ParsedChat>>;

  /** Applies live updates to a response that may be older than them. */
  protected applyLiveUpdates = (chats: readonly ListedChat[]) => chats;

  /**
   * Refreshes the list when unread counts change, as with each new message from others, when a message was sent or
   * deleted here, and when the app returns to the foreground. Returns an unsubscribe function.
   */
  protected subscribeToUpdates(): () => void {
    const store = locate(UnreadChatsStore);
    const getUnreadChats = () => store.value.filter(({ chatType }) => this.chatTypes.includes(chatType));
    let unreadBefore = getUnreadChats();
    const unsubscribers = [
      store.subscribe(() => {
        const unreadNow = getUnreadChats();
        // A lower count means another kind of change, and any chat may be affected.
        const hasOnlyGrown = unreadBefore.every(({ chatId, unreadMessagesCount }) =>
          unreadNow.some((chat) => chat.chatId === chatId && chat.unreadMessagesCount >= unreadMessagesCount),
        );
        if (!hasOnlyGrown) this.refresh();
        else if (!isEqual(unreadNow, unreadBefore)) this.#queueRefresh();
        unreadBefore = unreadNow;
      }),
      ownMessageChanges.subscribe(() => this.refresh()),
      // The unread counts may be the same, although the user has written in these chats on another device.
      isAppInForeground.subscribe((isInFront) => isInFront && this.refresh()),
    ];
    return () => unsubscribers.forEach((unsubscribe) => unsubscribe());
  }

  /** To be called when the list appears: loads or refreshes it. Returns a function to call when it disappears. */
  keepUpdated() {
    if (this.#items.length === 0 && this.chats.value.status !== 'loaded') void this.loadNextPage();
    else this.refresh();
    const unsubscribers = [this.subscribeToUpdates(), joinedCircles.subscribe(() => this.refresh())];
    return () => unsubscribers.forEach((unsubscribe) => unsubscribe());
  }

  loadNextPage() {
    this.#nextPageLoad ??= this.#queue
      .runSerially(() => this.#list.loadNextPage())
      .finally(() => (this.#nextPageLoad = undefined));
    return this.#nextPageLoad;
  }

  /** Starts over, at the user's request. */
  reload(): Promise<unknown> {
    return this.#list.reload();
  }

  search = this.#list.search;
  /** The underlying list, for `SearchAnnouncement`. */
  readonly searchedList = this.#list;

  findChat = (chatId: Id) => this.#items.find(({ id }) => id === chatId);

  /** Removes a chat that the user has left. */
  remove(chatId: Id) {
    if (!this.findChat(chatId) && this.chats.value.status !== 'pending') return;
    this.changeChats((chats) => chats.filter(({ id }) => id !== chatId));
    // A response in flight may still contain the removed chat: discard it and load again.
    this.#needsFullReload = true;
    void this.#refreshNow();
  }

  /** Reloads the list in the background, without a loading indicator. */
  refresh() {
    this.#needsFullReload = true;
    this.#queueRefresh();
  }

  protected changeChats(change: (chats: readonly ListedChat[]) => readonly ListedChat[]) {
    this.#list.changeItems(change);
  }

  #queueRefresh() {
    if (this.#isRefreshQueued) return;
    this.#isRefreshQueued = true;
    void this.#queue.runSerially(async () => {
      this.#isRefreshQueued = false;
      await this.#refreshNow();
    });
  }

  async #refreshNow() {
    await this.#list.refresh();
    // A long list takes several requests, so the first response may be outdated now.
    this.changeChats(this.applyLiveUpdates);
  }

  get #items() {
    return this.chats.value.list.items;
  }

  async #fetch(searchText: string, cursor: CursorInput): Promise<Page<ListedChat>> {
    const load = (pageCursor: CursorInput) =>
      mapSuccess(
        loadPageIntoStore(() => this.fetchPage(searchText, pageCursor), putChat),
        (page) => ({ ...page, items: this.applyLiveUpdates(page.items) }),
      );
    if (!cursor.id) {
      // In a long list, load only the newest page. Otherwise each new message would reload every chat.
      if (
        !this.#needsFullReload &&
        this.chats.value.status === 'loaded' &&
        this.#items.length > newestPageCursor.limit
      ) {
        const newestPage = await load(newestPageCursor);
        if ('failure' in newestPage) return newestPage;
        const merged = mergeNewestChats(this.chats.value.list, newestPage.value);
        if (merged) return success(merged);
      }
      this.#needsFullReload = false;
    }
    const result = await load(cursor);
    if ('failure' in result) this.#needsFullReload = true;
    return mapSuccess(result, ({ items, pageInfo }) => ({
      items: reuseUnchangedItems(this.#items, items),
      pageInfo,
    }));
  }
}
