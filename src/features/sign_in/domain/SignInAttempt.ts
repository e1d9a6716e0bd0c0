/** The current sign-in attempt. Leaving its page or starting another attempt aborts it: late responses are ignored. */
export class SignInAttempt {
  #controller = new AbortController();

  /** Every sign-in method starts with this, and passes the signal to `startSession`. */
  begin(): AbortSignal {
    this.close();
    this.#controller = new AbortController();
    return this.#controller.signal;
  }

  close() {
    this.#controller.abort();
  }
}
