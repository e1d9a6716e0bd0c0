import { ObservableStore } from '../../../core/state/ObservableStore';
import { searchMentions } from '../data/mentionsRepository';
import type { MentionScope, MentionUser } from './mentions';

/** Suggests users while the name in a mention is typed. Ignores stale responses: the latest search wins. */
export class MentionSearch {
  readonly suggestions = new ObservableStore<readonly MentionUser[]>([]);
  readonly #scope: MentionScope;
  #latest = '';

  constructor(scope: MentionScope) {
    this.#scope = scope;
  }

  async search(name: string) {
    this.#latest = name;
    if (name === '') return this.suggestions.publish([]);
    const answer = await searchMentions(this.#scope, name);
    if (this.#latest === name && 'value' in answer) this.suggestions.publish(answer.value);
  }
}
