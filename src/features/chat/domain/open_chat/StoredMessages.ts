import { isAppInForeground } from '../../../../core/device/appLifecycle';
import { reuseUnchangedItems } from '../../../../core/equality';
import type { OperationFailure } from '../../../../core/failure';
import { extractGraphQLErrorCode } from '../../../../core/graphql/GraphQLFailure';
import {
  appendPage,
  emptyList,
  maxPageSize,
  nextPage,
  withNeedsRetry,
  type Id,
  type PaginatedList,
} from '../../../../core/paging';
import { success, type Result } from '../../../../core/result';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { loadPageIntoStore } from '../../../../core/state/loadIntoStore';
import { getChatMessages } from '../../data/messagesRepository';
import type { ChatMessage } from '../chatMessage';
import { retainEntitiesOf, putEntitiesOfMessage } from '../putMessages';
import { subscribeToChat, isChatLive, type ChatEvent } from './chatEvent';
import { applyChatEvent, mergeNewestPages } from './messageList';

type Loaded = Result<OperationFailure<'GetChatMessagesFailure', never>, void>;

/** If more messages were missed, the list starts over with the newest. Scrolling loads the others. */
const longestGap = 300;
const keptWhenClosed = 10;
const retryAfter = 3000;

/** Ids of sent messages whose live event is pending. Messages from others may be missing between them. */
const idsAwaitingEvent = (messages: readonly ChatMessage[]) =>
  new Set(messages.flatMap(({ id, status }) => (status === 'created' ? [id] : [])));

const isRefused = (read: Loaded) =>
  'failure' in read && extractGraphQLErrorCode(read.failure) === 'PermissionDenied';

/** Applies an event. Ignores a delayed one for a message older than the loaded ones: an older page will contain it. */
function withEvent(list: PaginatedList<ChatMessage>, event: ChatEvent): PaginatedList<ChatMessage> {
  const { lastId, hasNextPage } = list.pageInfo;
  const oldest = list.items.at(-1);
  const isBefore =
    event.type === 'message.new' &&
    lastId !== '' &&
    hasNextPage &&
    oldest !== undefined &&
    Date.parse(event.message.createdAt) <= Date.parse(oldest.createdAt);
  return isBefore ? list : { ...list, items: applyChatEvent(list.items, event) };
}

/** The messages of one chat as stored by the back end, newest first and without gaps. */
export class StoredMessages {
  /** True if the user was removed from the chat while it was open. No live event reports this. */
  readonly wasRemoved = new ObservableStore(false);
  /** Returns the time back to which all messages must be loaded; undefined if the newest page is enough. */
  loadBackTo = (): string | undefined => undefined;
  readonly #chatId: Id;
  readonly #onChange: () => void;
  #list: PaginatedList<ChatMessage>;
  /** For each running load, the events received since it started. They are applied on top of its response. */
  readonly #logs = new Set<ChatEvent[]>();
  #firstLoad: Promise<Loaded> | undefined;
  #newestLoad: Promise<Loaded> | undefined;
  #olderLoad: Promise<Loaded> | undefined;
  /** Ids of messages that arrived after a possible gap in the list; undefined if nothing can be missing. */
  #idsAfterGap: Set<Id> | undefined = new Set();

  constructor(chatId: Id, list: PaginatedList<ChatMessage>, onChange: () => void) {
    this.#chatId = chatId;
    this.#list = list;
    this.#onChange = onChange;
  }

  get items() {
    return this.#list.items;
  }

  get hasOlder() {
    return this.#list.pageInfo.hasNextPage;
  }

  /** True if loading older messages has failed. See `PageInfo`. */
  get needsRetry() {
    return this.#list.pageInfo.needsRetry;
  }

  /** False while some of the newest messages may be missing. */
  get isCurrent() {
    return !this.#idsAfterGap;
  }

  find = (id: Id) => this.items.find((message) => message.id === id);

  /** Keeps the messages up to date. Returns an unsubscribe function, which also drops older messages. */
  follow() {
    const catchUp = () => void this.catchUp().then((read) => this.wasRemoved.publish(isRefused(read)));
    // The user can't see that messages are missing. So poll until live events work: connecting can take long.
    const retry = setInterval(() => {
      const isComplete = this.isCurrent && isChatLive(this.#chatId);
      if (isAppInForeground.value && !isComplete && this.#logs.size === 0) catchUp();
    }, retryAfter);
    const endings = [
      subscribeToChat(this.#chatId, (event) => this.apply(event), catchUp),
      isAppInForeground.subscribe((isInFront) => isInFront && catchUp()),
      retainEntitiesOf(() => this.items),
    ];
    this.#firstLoad = this.catchUp();
    return () => {
      for (const end of endings) end();
      clearInterval(retry);
      this.wasRemoved.publish(false);
      this.#forgetOlder();
    };
  }

  /** The result of loading the newest messages when the chat was opened. */
  firstLoad = (): Promise<Loaded> => (this.#firstLoad ??= this.catchUp());

  apply(event: ChatEvent) {
    for (const log of this.#logs) log.push(event);
    if (event.type === 'message.new' || event.type === 'message.sent')
      this.#idsAfterGap?.add(event.message.id);
    this.#set(withEvent(this.#list, event));
  }

  /** Reloads the newest page, then all other loaded messages, as any of them may have changed without a live event. */
  catchUp(): Promise<Loaded> {
    this.#idsAfterGap ??= idsAwaitingEvent(this.items);
    const load: Promise<Loaded> = this.#logging((log) =>
      this.#readAnew(log, () => this.#newestLoad !== load),
    );
    this.#newestLoad = load;
    return load;
  }

  loadOlder(): Promise<Loaded> {
    this.#olderLoad ??= this.#logging(async (log) => {
      const read = await this.#readOlder(log);
      if ('failure' in read) this.#set(withNeedsRetry(this.#list, true));
      return read;
    }).finally(() => (this.#olderLoad = undefined));
    return this.#olderLoad;
  }

  async #readAnew(log: readonly ChatEvent[], isSuperseded: () => boolean): Promise<Loaded> {
    let read: PaginatedList<ChatMessage> = emptyList;
    let limit: number | undefined;
    for (;;) {
      const page = await this.#ask(read, limit);
      if (isSuperseded()) return this.#newestLoad!;
      if ('failure' in page) return page;
      read = appendPage(read, page.value);
      // After the newest page, reload the others in large pages.
      limit = maxPageSize;
      const known = this.items.filter(({ id }) => !this.#idsAfterGap?.has(id));
      const joined = mergeNewestPages({ ...this.#list, items: known }, read);
      const list = joined ?? read;
      if (!joined && read.items.length < longestGap) continue;
      this.#idsAfterGap = undefined;
      this.#set({ ...list, items: reuseUnchangedItems(this.items, log.reduce(withEvent, list).items) });
      if (this.#isTooShort && read.items.length < longestGap) continue;
      if (list === read) return success(undefined);
      limit = Math.min(maxPageSize, list.items.length - read.items.length);
    }
  }

  /** True if messages since `loadBackTo` are still missing. */
  get #isTooShort() {
    const { items, pageInfo } = this.#list;
    const since = this.loadBackTo();
    return since !== undefined && pageInfo.hasNextPage && items.every(({ createdAt }) => createdAt > since);
  }

  async #readOlder(log: readonly ChatEvent[]): Promise<Loaded> {
    while (this.hasOlder) {
      const { lastId } = this.#list.pageInfo;
      // Live messages alone provide no cursor, and a request without one would return the newest page.
      if (!lastId) return this.#readFirst();
      const page = await this.#ask(this.#list);
      if ('failure' in page) return page;
      // The list may have started over during the request.
      if (this.#list.pageInfo.lastId !== lastId) continue;
      const changes = log.filter(({ type }) => type !== 'message.new' && type !== 'message.sent');
      const items = changes.reduce(applyChatEvent, page.value.items);
      this.#set(appendPage(this.#list, { ...page.value, items }));
      break;
    }
    return success(undefined);
  }

  async #readFirst(): Promise<Loaded> {
    const first = await this.firstLoad();
    return 'value' in first ? first : this.catchUp();
  }

  #forgetOlder() {
    if (this.items.length <= keptWhenClosed) return;
    const items = this.items.slice(0, keptWhenClosed);
    this.#set({ items, pageInfo: { lastId: items.at(-1)!.id, hasNextPage: true, needsRetry: false } });
  }

  #ask = (list: PaginatedList<ChatMessage>, limit?: number) =>
    loadPageIntoStore(() => getChatMessages(this.#chatId, nextPage(list, limit)), putEntitiesOfMessage);

  #logging(load: (log: readonly ChatEvent[]) => Promise<Loaded>): Promise<Loaded> {
    const log: ChatEvent[] = [];
    this.#logs.add(log);
    return load(log).finally(() => this.#logs.delete(log));
  }

  #set(list: PaginatedList<ChatMessage>) {
    this.#list = list;
    this.#onChange();
  }
}
