import { Debouncer } from '../../../core/Debouncer';
import { checkUsername } from '../data/myProfileRepository';
import { validateUsername } from './username';

/** One that couldn't be checked ends as free: the back end decides anyway when somebody takes the name. */
export type UsernameState = 'unchecked' | 'pending' | 'free' | 'taken';

/**
 * Asks whether a user name is free, half a second after its last letter was typed. Only the text that stands in the field
 * counts, so an answer about an earlier one changes nothing.
 */
export class UsernameCheck {
  readonly #typing = new Debouncer();
  readonly #publish: (state: UsernameState) => void;
  #username = '';

  constructor(publish: (state: UsernameState) => void) {
    this.#publish = publish;
  }

  /** To be told of each change of the field. */
  readonly change = (username: string) => {
    this.cancel();
    this.#username = username;
    this.#publish('pending');
    this.#typing.debounceAction(() => void this.#ask(username));
  };

  /** The name in the field needs no check, or the field is gone. */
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
