import { ObservableStore } from '../../../core/state/ObservableStore';
import { searchMentions } from '../data/mentionsRepository';
import type { MentionScope, MentionUser } from './mentions';

/** Suggests users while the name in a mention is typed. Ignores stale responses: the latest search wins. */
export class MentionSearch {
  readonly suggestions = new ObservableStore<readonly MentionUser[]>([]);
  readonly #scope: MentionScope;
  #latestName = '';

  constructor(scope: MentionScope) {
    this.#scope = scope;
  }

  async search(name: string) {
    this.#latestName = name;
    if (name === '') return this.suggestions.publish([]);
    const result = await searchMentions(this.#scope, name);
    if (this.#latestName === name && 'value' in result) this.suggestions.publish(result.value);
  }
}
