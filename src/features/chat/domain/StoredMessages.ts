import { keepEqual } from '../../../core/equality';
import type { OperationFailure } from '../../../core/failure';
import { appendPage, emptyList, nextPage, type Id, type PaginatedList } from '../../../core/paging';
import { success, type Result } from '../../../core/result';
import { keepPage } from '../../../core/state/keepAnswer';
import { getChatMessages } from '../data/messagesRepository';
import type { ChatEvent } from './chatEvent';
import type { ChatMessage } from './chatMessage';
import { keepMessage } from './keepMessages';
import { applyChatEvent, joinNewestPages } from './messageList';

type Loaded = Result<OperationFailure<'GetChatMessagesFailure', never>, void>;

/** What is read again behind the newest page comes in large pages. */
const largePage = 100;
/** After a longer absence the list begins anew, and the gap is read by scrolling. */
const longestGap = 300;
const keptWhenClosed = 10;

/** The messages of one chat as the back end has them, newest first and without a gap. */
export class StoredMessages {
  readonly #chatId: Id;
  readonly #onChange: () => void;
  #list: PaginatedList<ChatMessage>;
  /** What happens while a page is on its way lies on top of it: one log for each load that runs. */
  readonly #logs = new Set<ChatEvent[]>();
  #newest: Promise<Loaded> | undefined;
  #older: Promise<Loaded> | undefined;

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

  apply(event: ChatEvent) {
    for (const log of this.#logs) log.push(event);
    this.#set({ ...this.#list, items: applyChatEvent(this.items, event) });
  }

  /** Reads the newest page, and again whatever else is loaded: while nobody listened, anything may have changed. */
  catchUp(): Promise<Loaded> {
    const log: ChatEvent[] = [];
    this.#logs.add(log);
    const load: Promise<Loaded> = this.#catchUp(log, () => this.#newest === load).finally(() =>
      this.#logs.delete(log),
    );
    this.#newest = load;
    return load;
  }

  async #catchUp(log: ChatEvent[], isLatest: () => boolean): Promise<Loaded> {
    let read: PaginatedList<ChatMessage> = emptyList;
    let limit: number | undefined;
    for (;;) {
      const page = await this.#ask(read, limit);
      if (!isLatest()) return this.#newest!;
      if ('failure' in page) return page;
      read = read === emptyList ? page.value : appendPage(read, page.value);
      limit = largePage;
      const joined = joinNewestPages(this.#list, read);
      if (!joined && read.items.length < longestGap) continue;
      const list = joined ?? read;
      const items = keepEqual(this.items, log.reduce(applyChatEvent, list.items));
      this.#set({ ...list, items });
      if (list === read) return success(undefined);
      limit = Math.min(largePage, list.items.length - read.items.length);
    }
  }

  /** Adds the page before the oldest message, if there is one. */
  loadOlder(): Promise<Loaded> {
    this.#older ??= this.#loadOlder().finally(() => (this.#older = undefined));
    return this.#older;
  }

  async #loadOlder(): Promise<Loaded> {
    while (this.hasOlder) {
      const { lastId } = this.#list.pageInfo;
      const log: ChatEvent[] = [];
      this.#logs.add(log);
      const page = await this.#ask(this.#list);
      this.#logs.delete(log);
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

  /** Keeps only what the chat opens with next time. */
  forgetOlder() {
    if (this.items.length <= keptWhenClosed) return;
    const items = this.items.slice(0, keptWhenClosed);
    const pageInfo = { ...this.#list.pageInfo, lastId: items.at(-1)!.id, hasNextPage: true };
    this.#set({ items, pageInfo });
  }

  #ask = (list: PaginatedList<ChatMessage>, limit?: number) =>
    keepPage(() => getChatMessages(this.#chatId, nextPage(list, limit)), keepMessage);

  #set(list: PaginatedList<ChatMessage>) {
    this.#list = list;
    this.#onChange();
  }
}
