/** One person's time in the app. What runs for them alone listens to `signal`, and ends with it. */
export class Session {
  readonly #end = new AbortController();
  readonly signal = this.#end.signal;

  close() {
    this.#end.abort();
  }
}
