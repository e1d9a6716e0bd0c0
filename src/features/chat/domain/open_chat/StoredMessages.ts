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

type LoadResult = Result<OperationFailure<'GetChatMessagesFailure', never>, void>;

/** If more messages were missed, the list starts over with the newest. Scrolling loads the others. */
const maxMissedMessages = 300;
const countKeptWhenClosed = 10;
const pollInterval = 3000;

/** Ids of sent messages whose live event is pending. Messages from others may be missing between them. */
const idsAwaitingEvent = (messages: readonly ChatMessage[]) =>
  new Set(messages.flatMap(({ id, status }) => (status === 'created' ? [id] : [])));

const isAccessDenied = (result: LoadResult) =>
  'failure' in result && extractGraphQLErrorCode(result.failure) === 'PermissionDenied';

/** Applies an event. Ignores a delayed one for a message older than the loaded ones: an older page will contain it. */
function withEvent(list: PaginatedList<ChatMessage>, event: ChatEvent): PaginatedList<ChatMessage> {
  const { lastId, hasNextPage } = list.pageInfo;
  const oldest = list.items.at(-1);
  const isOlderThanList =
    event.type === 'message.new' &&
    lastId !== '' &&
    hasNextPage &&
    oldest !== undefined &&
    Date.parse(event.message.createdAt) <= Date.parse(oldest.createdAt);
  return isOlderThanList ? list : { ...list, items: applyChatEvent(list.items, event) };
}

/** The messages of one chat as stored by the back end, newest first and without gaps. */
export class StoredMessages {
  /** True if the user was removed from the chat while it was open. No live event reports this. */
  readonly wasRemoved = new ObservableStore(false);
  /** Returns the time since which all messages must be loaded; undefined if the newest page is enough. */
  getOldestNeededTime = (): string | undefined => undefined;
  readonly #chatId: Id;
  readonly #onChange: () => void;
  #list: PaginatedList<ChatMessage>;
  /** For each running load, the events received since it started. They are applied on top of its response. */
  readonly #eventLogs = new Set<ChatEvent[]>();
  #firstLoad: Promise<LoadResult> | undefined;
  #newestLoad: Promise<LoadResult> | undefined;
  #olderLoad: Promise<LoadResult> | undefined;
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

  findMessage = (id: Id) => this.items.find((message) => message.id === id);

  /** Keeps the messages up to date. Returns an unsubscribe function, which also drops older messages. */
  keepUpdated() {
    const catchUp = () =>
      void this.catchUp().then((result) => this.wasRemoved.publish(isAccessDenied(result)));
    // The user can't see that messages are missing. So poll until live events work: connecting can take long.
    const pollTimer = setInterval(() => {
      const isComplete = this.isCurrent && isChatLive(this.#chatId);
      if (isAppInForeground.value && !isComplete && this.#eventLogs.size === 0) catchUp();
    }, pollInterval);
    const cleanups = [
      subscribeToChat(this.#chatId, (event) => this.apply(event), catchUp),
      isAppInForeground.subscribe((isInFront) => isInFront && catchUp()),
      retainEntitiesOf(() => this.items),
    ];
    this.#firstLoad = this.catchUp();
    return () => {
      for (const cleanup of cleanups) cleanup();
      clearInterval(pollTimer);
      this.wasRemoved.publish(false);
      this.#removeOlder();
    };
  }

  /** Resolves with the result of loading the newest messages when the chat was opened. */
  waitForFirstLoad = (): Promise<LoadResult> => (this.#firstLoad ??= this.catchUp());

  apply(event: ChatEvent) {
    for (const log of this.#eventLogs) log.push(event);
    if (event.type === 'message.new' || event.type === 'message.sent')
      this.#idsAfterGap?.add(event.message.id);
    this.#setList(withEvent(this.#list, event));
  }

  /** Reloads the newest page, then all other loaded messages, as any of them may have changed without a live event. */
  catchUp(): Promise<LoadResult> {
    this.#idsAfterGap ??= idsAwaitingEvent(this.items);
    const load: Promise<LoadResult> = this.#withEventLog((log) =>
      this.#reloadFromNewest(log, () => this.#newestLoad !== load),
    );
    this.#newestLoad = load;
    return load;
  }

  loadOlder(): Promise<LoadResult> {
    this.#olderLoad ??= this.#withEventLog(async (log) => {
      const result = await this.#loadOlderPage(log);
      if ('failure' in result) this.#setList(withNeedsRetry(this.#list, true));
      return result;
    }).finally(() => (this.#olderLoad = undefined));
    return this.#olderLoad;
  }

  async #reloadFromNewest(log: readonly ChatEvent[], isSuperseded: () => boolean): Promise<LoadResult> {
    let loaded: PaginatedList<ChatMessage> = emptyList;
    let limit: number | undefined;
    for (;;) {
      const page = await this.#fetchPage(loaded, limit);
      if (isSuperseded()) return this.#newestLoad!;
      if ('failure' in page) return page;
      loaded = appendPage(loaded, page.value);
      // After the newest page, reload the others in large pages.
      limit = maxPageSize;
      const messagesBeforeGap = this.items.filter(({ id }) => !this.#idsAfterGap?.has(id));
      const merged = mergeNewestPages({ ...this.#list, items: messagesBeforeGap }, loaded);
      const list = merged ?? loaded;
      if (!merged && loaded.items.length < maxMissedMessages) continue;
      this.#idsAfterGap = undefined;
      this.#setList({ ...list, items: reuseUnchangedItems(this.items, log.reduce(withEvent, list).items) });
      if (this.#lacksNeededMessages && loaded.items.length < maxMissedMessages) continue;
      if (list === loaded) return success(undefined);
      limit = Math.min(maxPageSize, list.items.length - loaded.items.length);
    }
  }

  /** True if messages since `getOldestNeededTime` are still missing. */
  get #lacksNeededMessages() {
    const { items, pageInfo } = this.#list;
    const neededSince = this.getOldestNeededTime();
    return (
      neededSince !== undefined &&
      pageInfo.hasNextPage &&
      items.every(({ createdAt }) => createdAt > neededSince)
    );
  }

  async #loadOlderPage(log: readonly ChatEvent[]): Promise<LoadResult> {
    while (this.hasOlder) {
      const { lastId } = this.#list.pageInfo;
      // Live messages alone provide no cursor, and a request without one would return the newest page.
      if (!lastId) return this.#retryFirstLoadIfFailed();
      const page = await this.#fetchPage(this.#list);
      if ('failure' in page) return page;
      // The list may have started over during the request.
      if (this.#list.pageInfo.lastId !== lastId) continue;
      const changes = log.filter(({ type }) => type !== 'message.new' && type !== 'message.sent');
      const items = changes.reduce(applyChatEvent, page.value.items);
      this.#setList(appendPage(this.#list, { ...page.value, items }));
      break;
    }
    return success(undefined);
  }

  async #retryFirstLoadIfFailed(): Promise<LoadResult> {
    const result = await this.waitForFirstLoad();
    return 'value' in result ? result : this.catchUp();
  }

  #removeOlder() {
    if (this.items.length <= countKeptWhenClosed) return;
    const items = this.items.slice(0, countKeptWhenClosed);
    this.#setList({ items, pageInfo: { lastId: items.at(-1)!.id, hasNextPage: true, needsRetry: false } });
  }

  #fetchPage = (list: PaginatedList<ChatMessage>, limit?: number) =>
    loadPageIntoStore(() => getChatMessages(this.#chatId, nextPage(list, limit)), putEntitiesOfMessage);

  #withEventLog(load: (log: readonly ChatEvent[]) => Promise<LoadResult>): Promise<LoadResult> {
    const log: ChatEvent[] = [];
    this.#eventLogs.add(log);
    return load(log).finally(() => this.#eventLogs.delete(log));
  }

  #setList(list: PaginatedList<ChatMessage>) {
    this.#list = list;
    this.#onChange();
  }
}
