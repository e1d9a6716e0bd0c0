import { isEqual } from '../equality';
import { lookWhenLost } from '../graphql/lookWhenLost';
import type { Id } from '../paging';
import { success, type Result } from '../result';
import { SerialTaskQueue } from '../SerialTaskQueue';

/** Each question has one of its own, and each change that the back end has done. It orders those that cross on their way. */
export type Moment = number;
let last: Moment = 0;
export const nextMoment = (): Moment => (last += 1);

export interface Wish<Item, Failure> {
  /** Names the state that is wished ("liked"), never a step ("one more"): the item may be so already. */
  readonly draw: (item: Item) => Item;
  readonly send: () => Promise<Result<Failure, unknown>>;
  /** Shows nothing before the back end has agreed, or no more than what this draws. */
  readonly waits?: boolean | ((item: Item) => Item);
  /** Hears once that the back end has done it, also when its answer got lost. */
  readonly onDone?: () => void;
}

/** Overtaken: a later tap of the same kind took its place, and tells how that one ended. */
type WishOutcome = 'fulfilled' | 'overtaken';

interface Entry<Item> {
  /** As the back end told it, with what it has done since. */
  server: Item | undefined;
  askedAt: Moment;
  readonly done: Map<string, { readonly draw: (item: Item) => Item; readonly at: Moment }>;
  /** Tapped and not yet answered: one of each kind. */
  readonly open: Map<string, Wish<Item, unknown>>;
  readonly turns: Map<string, SerialTaskQueue>;
  /** The first with the open ones on top. */
  shown: Item | undefined;
  readonly listeners: Set<() => void>;
}

const alwaysKept = 200;

/**
 * Things that many pages show at once, and that taps change ahead of the answer: posts, circles, whom one follows. Lists
 * hold ids and name them in `keepFor`; a view reads its one item with `useStoredItem` and redraws for that one alone.
 *
 * A wish lies on top of the back end's copy until it is answered, so a refusal takes back itself alone. Quick taps of one
 * kind go out one after the other, and the last one counts. When the answer gets lost, the item is read again: only what
 * wasn't done counts as failed.
 */
export abstract class OptimisticStore<Item> {
  readonly #entries = new Map<Id, Entry<Item>>();
  readonly #lists = new Set<() => Iterable<Id>>();
  readonly #followers = new Set<(id: Id, item: Item) => void>();
  #sizeToTidy = 2 * alwaysKept;

  /** Reads one item anew and puts it in. */
  abstract readonly load: (id: Id) => Promise<Result<unknown, unknown>>;

  readonly get = (id: Id): Item | undefined => this.#entries.get(id)?.shown;

  /** As the back end told it, without the taps that it hasn't answered. */
  protected told(id: Id): Item | undefined {
    return this.#entries.get(id)?.server;
  }

  all(): Item[] {
    return [...this.#entries.values()].flatMap(({ shown }) => (shown === undefined ? [] : [shown]));
  }

  /** Takes in what the back end told. It undoes no later change, and no answer that was asked for later. */
  put(id: Id, item: Item, askedAt: Moment) {
    this.#tidy();
    const entry = this.#entry(id);
    if (askedAt < entry.askedAt) return;
    this.#entries.delete(id);
    this.#entries.set(id, entry);
    entry.askedAt = askedAt;
    for (const [kind, { at }] of entry.done) if (at < askedAt) entry.done.delete(kind);
    entry.server = [...entry.done.values()].reduce<Item>((told, { draw }) => draw(told), item);
    this.#show(id, entry);
  }

  /**
   * Notes a change that the back end has carried out. `draw` names a state, like that of a wish. What it only told, of a
   * part of the item, is as old as its question: `at`.
   */
  confirm(id: Id, kind: string, draw: (item: Item) => Item, at = nextMoment()) {
    const entry = this.#entry(id);
    if (at < (entry.done.get(kind)?.at ?? 0)) return;
    entry.done.set(kind, { draw, at });
    if (entry.server !== undefined) entry.server = draw(entry.server);
    this.#show(id, entry);
  }

  /** Shows the wish at once and sends it; a failure tells that it had to be taken back. */
  wish<Failure>(id: Id, kind: string, wish: Wish<Item, Failure>): Promise<Result<Failure, WishOutcome>> {
    const entry = this.#entry(id);
    const turns = entry.turns.get(kind) ?? new SerialTaskQueue();
    entry.turns.set(kind, turns);
    entry.open.set(kind, wish);
    this.#show(id, entry);
    const isOvertaken = () => entry.open.get(kind) !== wish;
    return turns.runSerially(async () => {
      if (isOvertaken()) return success('overtaken');
      const answer = await lookWhenLost<Failure, unknown>(wish.send(), async () =>
        (await this.#isDone(id, wish.draw)) ? success(undefined) : undefined,
      );
      if ('value' in answer) {
        this.confirm(id, kind, wish.draw);
        wish.onDone?.();
      }
      if (isOvertaken()) return success('overtaken');
      entry.open.delete(kind);
      this.#show(id, entry);
      return 'value' in answer ? success('fulfilled') : answer;
    });
  }

  /** Calls when this one item changes. */
  subscribeTo(id: Id, listener: () => void) {
    const { listeners } = this.#entry(id);
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }

  /** Calls for every change of any item. */
  readonly subscribe = (listener: (id: Id, item: Item) => void) => {
    this.#followers.add(listener);
    return () => void this.#followers.delete(listener);
  };

  /** Names the items that a list needs, until it is called off. Others go when memory is tidied. */
  keepFor(idsOfList: () => Iterable<Id>) {
    this.#lists.add(idsOfList);
    return () => void this.#lists.delete(idsOfList);
  }

  /** A state that is there already can be drawn without changing anything. */
  async #isDone(id: Id, draw: (item: Item) => Item): Promise<boolean> {
    if ('failure' in (await this.load(id))) return false;
    const { server } = this.#entry(id);
    return server !== undefined && isEqual(draw(server), server);
  }

  #entry(id: Id): Entry<Item> {
    const known = this.#entries.get(id);
    if (known) return known;
    const entry: Entry<Item> = {
      server: undefined,
      askedAt: 0,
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
    const item = [...entry.open.values()].reduce<Item>((drawn, { draw, waits }) => {
      if (typeof waits === 'function') return waits(drawn);
      return waits ? drawn : draw(drawn);
    }, entry.server);
    if (isEqual(item, entry.shown)) return;
    entry.shown = item;
    for (const listener of [...entry.listeners]) listener();
    for (const follower of [...this.#followers]) follower(id, item);
  }

  /** The newest stay in any case: the list that asked for them may not hold them yet. */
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
