/** Of a burst of calls only the last one runs, half a second after it: searches and checks while somebody types. */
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
