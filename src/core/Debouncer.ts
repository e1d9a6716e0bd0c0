/** Runs only the last of several quick calls, 500 ms after it. For searches and checks while the user types. */
export class Debouncer {
  #timer: ReturnType<typeof setTimeout> | undefined;

  debounceAction(action: () => void) {
    this.cancel();
    this.#timer = setTimeout(action, 500);
  }

  cancel() {
    clearTimeout(this.#timer);
  }
}
