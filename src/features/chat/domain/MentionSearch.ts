import type { Id } from '../../../core/paging';
import { ObservableStore } from '../../../core/state/ObservableStore';
import { searchChatMentions } from '../data/mentionsRepository';
import type { MentionUser } from './mentions';

/** Finds whom one may mean while one types a name. The newest search wins, whichever answer comes first. */
export class MentionSearch {
  readonly found = new ObservableStore<readonly MentionUser[]>([]);
  readonly #chatId: Id;
  #latest = '';

  constructor(chatId: Id) {
    this.#chatId = chatId;
  }

  async search(name: string) {
    this.#latest = name;
    if (name === '') return this.found.publish([]);
    const answer = await searchChatMentions(this.#chatId, name);
    if (this.#latest === name && 'value' in answer) this.found.publish(answer.value);
  }
}
