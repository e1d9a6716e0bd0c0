/**
 * The one sign-in that somebody waits for. Whoever goes back or begins another has left it, and an answer that comes then
 * starts no session.
 */
export class SignInAttempt {
  #end = new AbortController();

  /** Each way to sign in begins here, and hands on to `startSession` how to see that it was left. */
  begin(): AbortSignal {
    this.close();
    this.#end = new AbortController();
    return this.#end.signal;
  }

  close() {
    this.#end.abort();
  }
}
