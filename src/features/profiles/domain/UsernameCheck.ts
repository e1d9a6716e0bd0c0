import { Debouncer } from '../../../core/Debouncer';
import { checkUsername } from '../data/myProfileRepository';
import { validateUsername } from './username';

/**
 * 'free' also if the name is invalid, which the form reports itself, or if the request fails: the back end checks the
 * name again when it is saved.
 */
export type UsernameState = 'unchecked' | 'pending' | 'free' | 'taken';

/** Checks whether a username is free, half a second after the user stops typing. Ignores stale responses. */
export class UsernameCheck {
  readonly #debouncer = new Debouncer();
  readonly #publish: (state: UsernameState) => void;
  #username = '';

  constructor(publish: (state: UsernameState) => void) {
    this.#publish = publish;
  }

  /** Call this on each change of the field. */
  readonly change = (username: string) => {
    this.cancel();
    this.#username = username;
    this.#publish('pending');
    this.#debouncer.debounceAction(() => void this.#checkIfFree(username));
  };

  /** Call this if the name needs no check, or when the page closes. */
  readonly cancel = () => {
    this.#debouncer.cancel();
    this.#username = '';
    this.#publish('unchecked');
  };

  async #checkIfFree(username: string) {
    const result = validateUsername(username) ? undefined : await checkUsername(username);
    if (username !== this.#username) return;
    this.#publish(result && 'value' in result && !result.value ? 'taken' : 'free');
  }
}
