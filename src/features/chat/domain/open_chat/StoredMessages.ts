import { appIsInFront } from '../../../../core/device/appLifecycle';
import { keepEqual } from '../../../../core/equality';
import type { OperationFailure } from '../../../../core/failure';
import { extractGraphQLErrorCode } from '../../../../core/graphql/GraphQLFailure';
import {
  appendPage,
  emptyList,
  largestPage,
  nextPage,
  type Id,
  type PaginatedList,
} from '../../../../core/paging';
import { success, type Result } from '../../../../core/result';
import { ObservableStore } from '../../../../core/state/ObservableStore';
import { putPage } from '../../../../core/state/putAnswer';
import { getChatMessages } from '../../data/messagesRepository';
import type { ChatMessage } from '../chatMessage';
import { keepForMessages, putMessage } from '../putMessages';
import { followChat, isChatLive, type ChatEvent } from './chatEvent';
import { applyChatEvent, joinNewestPages } from './messageList';

type Loaded = Result<OperationFailure<'GetChatMessagesFailure', never>, void>;

/** After a longer absence the list begins anew, and the gap is read by scrolling. */
const longestGap = 300;
const keptWhenClosed = 10;
const retryAfter = 3000;

/** Those that were sent from here and not told live yet: others may be missing between them. */
const onlySent = (messages: readonly ChatMessage[]) =>
  new Set(messages.flatMap(({ id, status }) => (status === 'created' ? [id] : [])));

const isRefused = (read: Loaded) =>
  'failure' in read && extractGraphQLErrorCode(read.failure) === 'PermissionDenied';

/** A page can overtake the news of messages that are older than all of it: these come with the pages before it. */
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

/** The messages of one chat as the back end has them, newest first and without a gap. */
export class StoredMessages {
  /** Somebody has put the person out while a page shows the chat: its live news end without a word. */
  readonly isShutOut = new ObservableStore(false);
  /** Back to what time nothing may be missing, also after a new start. Mostly the newest page is enough: undefined. */
  neededSince = (): string | undefined => undefined;
  readonly #chatId: Id;
  readonly #onChange: () => void;
  #list: PaginatedList<ChatMessage>;
  /** What happens while a page is on its way lies on top of it: one log for each load that runs. */
  readonly #logs = new Set<ChatEvent[]>();
  #firstLoad: Promise<Loaded> | undefined;
  #newestLoad: Promise<Loaded> | undefined;
  #olderLoad: Promise<Loaded> | undefined;
  /** While some of the newest may be missing: those that came since, with which the known ones don't go on. */
  #aboveGap: Set<Id> | undefined = new Set();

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

  /** False as long as some of the newest may be missing. */
  get isCurrent() {
    return !this.#aboveGap;
  }

  find = (id: Id) => this.items.find((message) => message.id === id);

  /** Keeps them current. Answers how to stop, which leaves only what the chat opens with next time. */
  follow() {
    const catchUp = () => void this.catchUp().then((read) => this.isShutOut.publish(isRefused(read)));
    // Nobody sees that something is missing, so nobody would ask for it. Live news can take long to begin, and to return.
    const retry = setInterval(() => {
      const isComplete = this.isCurrent && isChatLive(this.#chatId);
      if (appIsInFront.value && !isComplete && this.#logs.size === 0) catchUp();
    }, retryAfter);
    const endings = [
      followChat(this.#chatId, (event) => this.apply(event), catchUp),
      appIsInFront.subscribe((isInFront) => isInFront && catchUp()),
      keepForMessages(() => this.items),
    ];
    this.#firstLoad = this.catchUp();
    return () => {
      for (const end of endings) end();
      clearInterval(retry);
      this.isShutOut.publish(false);
      this.#forgetOlder();
    };
  }

  /** Answers whether the newest ones could be read when the chat was opened. */
  firstLoad = (): Promise<Loaded> => (this.#firstLoad ??= this.catchUp());

  apply(event: ChatEvent) {
    for (const log of this.#logs) log.push(event);
    if (event.type === 'message.new' || event.type === 'message.sent') this.#aboveGap?.add(event.message.id);
    this.#set(withEvent(this.#list, event));
  }

  /** Reads the newest page, and again whatever else is loaded: while nobody listened, anything may have changed. */
  catchUp(): Promise<Loaded> {
    this.#aboveGap ??= onlySent(this.items);
    const load: Promise<Loaded> = this.#logging((log) =>
      this.#readAnew(log, () => this.#newestLoad !== load),
    );
    this.#newestLoad = load;
    return load;
  }

  /** Adds the page before the oldest message, if there is one. */
  loadOlder(): Promise<Loaded> {
    this.#olderLoad ??= this.#logging((log) => this.#readOlder(log)).finally(
      () => (this.#olderLoad = undefined),
    );
    return this.#olderLoad;
  }

  async #readAnew(log: readonly ChatEvent[], isOvertaken: () => boolean): Promise<Loaded> {
    let read: PaginatedList<ChatMessage> = emptyList;
    let limit: number | undefined;
    for (;;) {
      const page = await this.#ask(read, limit);
      if (isOvertaken()) return this.#newestLoad!;
      if ('failure' in page) return page;
      read = appendPage(read, page.value);
      // What is read again behind the newest page comes in large ones.
      limit = largestPage;
      const known = this.items.filter(({ id }) => !this.#aboveGap?.has(id));
      const joined = joinNewestPages({ ...this.#list, items: known }, read);
      const list = joined ?? read;
      if (!joined && read.items.length < longestGap) continue;
      this.#aboveGap = undefined;
      this.#set({ ...list, items: keepEqual(this.items, log.reduce(withEvent, list).items) });
      if (this.#isTooShort && read.items.length < longestGap) continue;
      if (list === read) return success(undefined);
      limit = Math.min(largestPage, list.items.length - read.items.length);
    }
  }

  /** Some of what came since `neededSince` isn't there yet. */
  get #isTooShort() {
    const { items, pageInfo } = this.#list;
    const since = this.neededSince();
    return since !== undefined && pageInfo.hasNextPage && items.every(({ createdAt }) => createdAt > since);
  }

  async #readOlder(log: readonly ChatEvent[]): Promise<Loaded> {
    while (this.hasOlder) {
      const { lastId } = this.#list.pageInfo;
      // Live messages alone don't tell where older ones begin: the page before them would be the newest.
      if (!lastId) return this.#readFirst();
      const page = await this.#ask(this.#list);
      if ('failure' in page) return page;
      // The list may have begun anew meanwhile.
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
    this.#set({ items, pageInfo: { lastId: items.at(-1)!.id, hasNextPage: true } });
  }

  #ask = (list: PaginatedList<ChatMessage>, limit?: number) =>
    putPage(() => getChatMessages(this.#chatId, nextPage(list, limit)), putMessage);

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
