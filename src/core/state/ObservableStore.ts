import { isEqual } from '../equality';

/** Holds a value and notifies its listeners when it changes. */
export class ObservableStore<Value> {
  #value: Value;
  #published = false;
  #listeners = new Set<(value: Value) => void>();

  constructor(first: Value) {
    this.#value = first;
  }

  get value(): Value {
    return this.#value;
  }

  /**
   * Ignores a value that equals the current one, to avoid re-renders. The first call always notifies the listeners:
   * some wait to learn that no user is signed in.
   */
  publish(value: Value) {
    if (this.#published && isEqual(this.#value, value)) return;
    this.#published = true;
    this.#value = value;
    // Not `value`: a previous listener may have published a newer one.
    for (const listener of [...this.#listeners]) listener(this.#value);
  }

  /** Publishes the value with some of its fields changed. */
  change(changes: Partial<Value>) {
    this.publish({ ...this.#value, ...changes });
  }

  /** Calls `listener` with each later value. Returns an unsubscribe function. */
  readonly subscribe = (listener: (value: Value) => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };

  /** Resolves when a later value `fits`. */
  waitForNext(fits: (value: Value) => boolean) {
    return new Promise<void>((settle) => {
      const stop = this.subscribe((value) => {
        if (!fits(value)) return;
        stop();
        settle();
      });
    });
  }
}
