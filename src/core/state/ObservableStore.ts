import { isEqual } from '../equality';

/** Holds a value and notifies its listeners when it changes. */
export class ObservableStore<Value> {
  #value: Value;
  #wasPublished = false;
  #listeners = new Set<(value: Value) => void>();

  constructor(initialValue: Value) {
    this.#value = initialValue;
  }

  get value(): Value {
    return this.#value;
  }

  /**
   * Ignores a value that equals the current one, to avoid re-renders. The first call always notifies the listeners,
   * even of the initial value: at app start, for example, the analytics must learn that no user is signed in.
   */
  publish(value: Value) {
    if (this.#wasPublished && isEqual(this.#value, value)) return;
    this.#wasPublished = true;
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

  /** Resolves when `isExpected` returns true for a later value. */
  waitForNext(isExpected: (value: Value) => boolean) {
    return new Promise<void>((resolve) => {
      const unsubscribe = this.subscribe((value) => {
        if (!isExpected(value)) return;
        unsubscribe();
        resolve();
      });
    });
  }
}
