import { isEqual } from '../equality';
import { checkAfterLostResponse } from '../graphql/lostResponses';
import type { Id } from '../paging';
import { success, type Result } from '../result';
import { SerialTaskQueue } from '../SerialTaskQueue';

/** A logical timestamp. Each request and each confirmed change gets its own, so that stale responses are recognized. */
export type LogicalTime = number;
let lastLogicalTime: LogicalTime = 0;
export const nextLogicalTime = (): LogicalTime => (lastLogicalTime += 1);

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
  /** The back end's copy, with the changes that were confirmed after it was requested. */
  server: Item | undefined;
  requestedAt: LogicalTime;
  readonly confirmedChanges: Map<
    string,
    { readonly apply: (item: Item) => Item; readonly changedAt: LogicalTime }
  >;
  /** Pending updates: the latest of each kind. */
  readonly pendingUpdates: Map<string, OptimisticUpdate<Item, unknown>>;
  readonly queues: Map<string, SerialTaskQueue>;
  /** `server` with all pending updates applied; what views show. */
  shown: Item | undefined;
  readonly listeners: Set<() => void>;
}

const minKeptItems = 200;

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
  readonly #listeners = new Set<(id: Id, item: Item) => void>();
  #cleanupSize = 2 * minKeptItems;

  /** Loads one item from the back end into the store. */
  abstract readonly load: (id: Id) => Promise<Result<unknown, unknown>>;

  readonly get = (id: Id): Item | undefined => this.#entries.get(id)?.shown;

  /** The back end's copy of an item, without pending updates. */
  serverCopy(id: Id): Item | undefined {
    return this.#entries.get(id)?.server;
  }

  all(): Item[] {
    return [...this.#entries.values()].flatMap(({ shown }) => (shown === undefined ? [] : [shown]));
  }

  /**
   * Stores an item from a response, unless a later request was answered first. Keeps changes made since `requestedAt`.
   */
  put(id: Id, item: Item, requestedAt: LogicalTime) {
    this.#removeUnusedItems();
    const entry = this.#getOrCreateEntry(id);
    if (requestedAt < entry.requestedAt) return;
    this.#entries.delete(id);
    this.#entries.set(id, entry);
    entry.requestedAt = requestedAt;
    for (const [kind, { changedAt }] of entry.confirmedChanges)
      if (changedAt < requestedAt) entry.confirmedChanges.delete(kind);
    entry.server = [...entry.confirmedChanges.values()].reduce<Item>(
      (changed, { apply }) => apply(changed),
      item,
    );
    this.#show(id, entry);
  }

  /**
   * Applies a change that the back end has made. `apply` must be idempotent, as in an `OptimisticUpdate`. If the data
   * comes from a response with only a part of the item, pass the time of its request as `changedAt`.
   */
  confirm(id: Id, kind: string, apply: (item: Item) => Item, changedAt = nextLogicalTime()) {
    const entry = this.#getOrCreateEntry(id);
    if (changedAt < (entry.confirmedChanges.get(kind)?.changedAt ?? 0)) return;
    entry.confirmedChanges.set(kind, { apply, changedAt });
    if (entry.server !== undefined) entry.server = apply(entry.server);
    this.#show(id, entry);
  }

  /** Applies an optimistic update and sends it. Returns a failure if the update was rolled back. */
  update<Failure>(
    id: Id,
    kind: string,
    update: OptimisticUpdate<Item, Failure>,
  ): Promise<Result<Failure, UpdateOutcome>> {
    const entry = this.#getOrCreateEntry(id);
    const queue = entry.queues.get(kind) ?? new SerialTaskQueue();
    entry.queues.set(kind, queue);
    entry.pendingUpdates.set(kind, update);
    this.#show(id, entry);
    const isSuperseded = () => entry.pendingUpdates.get(kind) !== update;
    return queue.runSerially(async () => {
      if (isSuperseded()) return success('superseded');
      const result = await checkAfterLostResponse<Failure, unknown>(update.send(), async () =>
        (await this.#wasUpdateMade(id, update.apply)) ? success(undefined) : undefined,
      );
      if ('value' in result) {
        this.confirm(id, kind, update.apply);
        update.onDone?.();
      }
      if (isSuperseded()) return success('superseded');
      entry.pendingUpdates.delete(kind);
      this.#show(id, entry);
      return 'value' in result ? success('fulfilled') : result;
    });
  }

  /** Calls `listener` when this item changes. */
  subscribeTo(id: Id, listener: () => void) {
    const { listeners } = this.#getOrCreateEntry(id);
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }

  /** Calls `listener` when any item changes. */
  readonly subscribe = (listener: (id: Id, item: Item) => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };

  /** Keeps a list's items in memory until the returned function is called. Unused items are removed eventually. */
  retain(idsOfList: () => Iterable<Id>) {
    this.#lists.add(idsOfList);
    return () => void this.#lists.delete(idsOfList);
  }

  /** Loads the item again. If `apply` changes nothing in it, the back end has made the change. */
  async #wasUpdateMade(id: Id, apply: (item: Item) => Item): Promise<boolean> {
    if ('failure' in (await this.load(id))) return false;
    const { server } = this.#getOrCreateEntry(id);
    return server !== undefined && isEqual(apply(server), server);
  }

  #getOrCreateEntry(id: Id): Entry<Item> {
    const existingEntry = this.#entries.get(id);
    if (existingEntry) return existingEntry;
    const entry: Entry<Item> = {
      server: undefined,
      requestedAt: 0,
      confirmedChanges: new Map(),
      pendingUpdates: new Map(),
      queues: new Map(),
      shown: undefined,
      listeners: new Set(),
    };
    this.#entries.set(id, entry);
    return entry;
  }

  #show(id: Id, entry: Entry<Item>) {
    if (entry.server === undefined) return;
    const item = [...entry.pendingUpdates.values()].reduce<Item>((shown, { apply, waitForResponse }) => {
      if (typeof waitForResponse === 'function') return waitForResponse(shown);
      return waitForResponse ? shown : apply(shown);
    }, entry.server);
    if (isEqual(item, entry.shown)) return;
    entry.shown = item;
    for (const listener of [...entry.listeners]) listener();
    for (const listener of [...this.#listeners]) listener(id, item);
  }

  /** Removes unused items, but not the newest: the list that requested them may not have stored their ids yet. */
  #removeUnusedItems() {
    if (this.#entries.size < this.#cleanupSize) return;
    const needed = new Set([...this.#lists].flatMap((ids) => [...ids()]));
    const older = [...this.#entries].slice(0, -minKeptItems);
    for (const [id, { listeners, pendingUpdates }] of older) {
      if (!needed.has(id) && listeners.size === 0 && pendingUpdates.size === 0) this.#entries.delete(id);
    }
    this.#cleanupSize = 2 * Math.max(minKeptItems, this.#entries.size);
  }
}
