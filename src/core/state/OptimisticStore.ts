import { isEqual } from '../equality';
import { checkAfterLostResponse } from '../graphql/lostResponses';
import type { Id } from '../paging';
import { success, type Result } from '../result';
import { SerialTaskQueue } from '../SerialTaskQueue';

/** A logical timestamp. Each request and each confirmed change gets its own, so that stale responses are recognized. */
export type LogicalTime = number;
let last: LogicalTime = 0;
export const nextLogicalTime = (): LogicalTime => (last += 1);

export interface OptimisticUpdate<Item, Failure> {
  /** Applies the update. Must be idempotent (set "liked", not "one more like"): the item may already include it. */
  readonly apply: (item: Item) => Item;
  readonly send: () => Promise<Result<Failure, unknown>>;
  /** True: shows the update only once it is confirmed. A function returns what to show until then. */
  readonly waitForResponse?: boolean | ((item: Item) => Item);
  /** Called once when the back end has made the change, even if its response was lost. */
  readonly onDone?: () => void;
}

/** 'superseded': replaced by a later update of the same kind, whose own result has the final outcome. */
type UpdateOutcome = 'fulfilled' | 'superseded';

interface Entry<Item> {
  /** The back end's copy, with the changes confirmed since. */
  server: Item | undefined;
  requestedAt: LogicalTime;
  readonly done: Map<string, { readonly apply: (item: Item) => Item; readonly at: LogicalTime }>;
  /** Pending updates: the latest of each kind. */
  readonly open: Map<string, OptimisticUpdate<Item, unknown>>;
  readonly turns: Map<string, SerialTaskQueue>;
  /** `server` with all pending updates applied; what views show. */
  shown: Item | undefined;
  readonly listeners: Set<() => void>;
}

const alwaysKept = 200;

/**
 * Holds items that several pages show and that are updated optimistically: posts, circles, follows. Lists hold ids and
 * register them with `retain`. A view reads one item with `useStoredItem`, and re-renders only for that item.
 *
 * An optimistic update is applied on top of the back end's copy until its response arrives, so a failure rolls
 * back only itself. Quick updates of one kind are sent one at a time, and the last one wins. If a response is lost, the
 * item is loaded again to see whether the update was made.
 */
export abstract class OptimisticStore<Item> {
  readonly #entries = new Map<Id, Entry<Item>>();
  readonly #lists = new Set<() => Iterable<Id>>();
  readonly #followers = new Set<(id: Id, item: Item) => void>();
  #sizeToTidy = 2 * alwaysKept;

  /** Loads one item from the back end into the store. */
  abstract readonly load: (id: Id) => Promise<Result<unknown, unknown>>;

  readonly get = (id: Id): Item | undefined => this.#entries.get(id)?.shown;

  /** The back end's copy of an item, without pending updates. */
  protected serverCopy(id: Id): Item | undefined {
    return this.#entries.get(id)?.server;
  }

  all(): Item[] {
    return [...this.#entries.values()].flatMap(({ shown }) => (shown === undefined ? [] : [shown]));
  }

  /**
   * Stores an item from a response, unless a later request was answered first. Keeps changes made since `requestedAt`.
   */
  put(id: Id, item: Item, requestedAt: LogicalTime) {
    this.#tidy();
    const entry = this.#entry(id);
    if (requestedAt < entry.requestedAt) return;
    this.#entries.delete(id);
    this.#entries.set(id, entry);
    entry.requestedAt = requestedAt;
    for (const [kind, { at }] of entry.done) if (at < requestedAt) entry.done.delete(kind);
    entry.server = [...entry.done.values()].reduce<Item>((changed, { apply }) => apply(changed), item);
    this.#show(id, entry);
  }

  /**
   * Applies a change that the back end has made. `apply` must be idempotent, as in an `OptimisticUpdate`. If the data
   * comes from a response with only a part of the item, pass the time of its request as `at`.
   */
  confirm(id: Id, kind: string, apply: (item: Item) => Item, at = nextLogicalTime()) {
    const entry = this.#entry(id);
    if (at < (entry.done.get(kind)?.at ?? 0)) return;
    entry.done.set(kind, { apply, at });
    if (entry.server !== undefined) entry.server = apply(entry.server);
    this.#show(id, entry);
  }

  /** Applies an optimistic update and sends it. Returns a failure if the update was rolled back. */
  update<Failure>(
    id: Id,
    kind: string,
    update: OptimisticUpdate<Item, Failure>,
  ): Promise<Result<Failure, UpdateOutcome>> {
    const entry = this.#entry(id);
    const turns = entry.turns.get(kind) ?? new SerialTaskQueue();
    entry.turns.set(kind, turns);
    entry.open.set(kind, update);
    this.#show(id, entry);
    const isSuperseded = () => entry.open.get(kind) !== update;
    return turns.runSerially(async () => {
      if (isSuperseded()) return success('superseded');
      const answer = await checkAfterLostResponse<Failure, unknown>(update.send(), async () =>
        (await this.#isDone(id, update.apply)) ? success(undefined) : undefined,
      );
      if ('value' in answer) {
        this.confirm(id, kind, update.apply);
        update.onDone?.();
      }
      if (isSuperseded()) return success('superseded');
      entry.open.delete(kind);
      this.#show(id, entry);
      return 'value' in answer ? success('fulfilled') : answer;
    });
  }

  /** Calls `listener` when this item changes. */
  subscribeTo(id: Id, listener: () => void) {
    const { listeners } = this.#entry(id);
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }

  /** Calls `listener` when any item changes. */
  readonly subscribe = (listener: (id: Id, item: Item) => void) => {
    this.#followers.add(listener);
    return () => void this.#followers.delete(listener);
  };

  /** Keeps a list's items in memory until the returned function is called. Unused items are removed eventually. */
  retain(idsOfList: () => Iterable<Id>) {
    this.#lists.add(idsOfList);
    return () => void this.#lists.delete(idsOfList);
  }

  /** Loads the item again. If `apply` changes nothing in it, the back end has made the change. */
  async #isDone(id: Id, apply: (item: Item) => Item): Promise<boolean> {
    if ('failure' in (await this.load(id))) return false;
    const { server } = this.#entry(id);
    return server !== undefined && isEqual(apply(server), server);
  }

  #entry(id: Id): Entry<Item> {
    const known = this.#entries.get(id);
    if (known) return known;
    const entry: Entry<Item> = {
      server: undefined,
      requestedAt: 0,
      done: new Map(),
      open: new Map(),
      turns: new Map(),
      shown: undefined,
      listeners: new Set(),
    };
    this.#entries.set(id, entry);
    return entry;
  }

  #show(id: Id, entry: Entry<Item>) {
    if (entry.server === undefined) return;
    const item = [...entry.open.values()].reduce<Item>((shown, { apply, waitForResponse }) => {
      if (typeof waitForResponse === 'function') return waitForResponse(shown);
      return waitForResponse ? shown : apply(shown);
    }, entry.server);
    if (isEqual(item, entry.shown)) return;
    entry.shown = item;
    for (const listener of [...entry.listeners]) listener();
    for (const follower of [...this.#followers]) follower(id, item);
  }

  /** Removes unused items, but not the newest: the list that requested them may not have stored their ids yet. */
  #tidy() {
    if (this.#entries.size < this.#sizeToTidy) return;
    const needed = new Set([...this.#lists].flatMap((ids) => [...ids()]));
    const older = [...this.#entries].slice(0, -alwaysKept);
    for (const [id, { listeners, open }] of older) {
      if (!needed.has(id) && listeners.size === 0 && open.size === 0) this.#entries.delete(id);
    }
    this.#sizeToTidy = 2 * Math.max(alwaysKept, this.#entries.size);
  }
}
