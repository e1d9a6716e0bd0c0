/** The session of one user. Tasks that run only for this user stop when `signal` aborts. */
export class Session {
  readonly #end = new AbortController();
  readonly signal = this.#end.signal;

  close() {
    this.#end.abort();
  }
}
