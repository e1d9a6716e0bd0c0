import { isEqual } from '../equality';

/** A current value that any number of listeners follow. */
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
   * An equal value is not published again, so nothing redraws for it. The very first one always is: some wait to hear that
   * nobody is signed in.
   */
  publish(value: Value) {
    if (this.#published && isEqual(this.#value, value)) return;
    this.#published = true;
    this.#value = value;
    // Not the value that came in: a listener before may have published a newer one.
    for (const listener of [...this.#listeners]) listener(this.#value);
  }

  /** For a value of several parts: those that are left out stay as they are. */
  change(changes: Partial<Value>) {
    this.publish({ ...this.#value, ...changes });
  }

  /** Tells every later value; answers how to stop. */
  readonly subscribe = (listener: (value: Value) => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };

  /** Ends with the next value that fits. */
  next(fits: (value: Value) => boolean) {
    return new Promise<void>((settle) => {
      const stop = this.subscribe((value) => {
        if (!fits(value)) return;
        stop();
        settle();
      });
    });
  }
}
