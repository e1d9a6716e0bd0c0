import { Debouncer } from '../../../core/Debouncer';
import { checkUsername } from '../data/myProfileRepository';
import { validateUsername } from './username';

/** 'free' also if the check fails: the back end checks again when the name is saved. */
export type UsernameState = 'unchecked' | 'pending' | 'free' | 'taken';

/** Checks whether a username is free, half a second after the user stops typing. Ignores stale responses. */
export class UsernameCheck {
  readonly #typing = new Debouncer();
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
    this.#typing.debounceAction(() => void this.#ask(username));
  };

  /** Call this if the name needs no check, or when the page closes. */
  readonly cancel = () => {
    this.#typing.cancel();
    this.#username = '';
    this.#publish('unchecked');
  };

  async #ask(username: string) {
    const answer = validateUsername(username) ? undefined : await checkUsername(username);
    if (username !== this.#username) return;
    this.#publish(answer && 'value' in answer && !answer.value ? 'taken' : 'free');
  }
}
