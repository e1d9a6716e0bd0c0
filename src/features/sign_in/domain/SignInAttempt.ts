/** The current sign-in attempt. Leaving it or starting another one aborts it, and late responses are ignored. */
export class SignInAttempt {
  #end = new AbortController();

  /** Every sign-in method starts with this, and passes the signal to `startSession`. */
  begin(): AbortSignal {
    this.close();
    this.#end = new AbortController();
    return this.#end.signal;
  }

  close() {
    this.#end.abort();
  }
}
