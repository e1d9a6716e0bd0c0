import { checkAfterLostResponse } from '../../../../core/graphql/lostResponses';
import type { Id } from '../../../../core/paging';
import { success } from '../../../../core/result';
import { SerialTaskQueue } from '../../../../core/SerialTaskQueue';
import { reactToMessage } from '../../data/messagesRepository';
import type { ChatMessage } from '../chatMessage';
import { findReaction, myReactionTo, withMyReaction } from './messageReactions';
import type { StoredMessages } from './StoredMessages';

/**
 * Shows the signed-in user's reactions in one chat optimistically. Live counts for a message are hidden until the back
 * end has responded, because they don't tell whether they already include the user's own reaction.
 */
export class ReactionTaps {
  readonly #stored: StoredMessages;
  readonly #onChange: () => void;
  readonly #drawn = new Map<Id, ChatMessage>();
  /** Messages whose last reaction got no response, and that weren't reloaded since. */
  readonly #unsure = new Set<Id>();
  readonly #turns = new SerialTaskQueue();

  constructor(stored: StoredMessages, onChange: () => void) {
    this.#stored = stored;
    this.#onChange = onChange;
  }

  draw = (message: ChatMessage): ChatMessage => this.#drawn.get(message.id) ?? message;

  /** Adds this reaction, replacing a different one, or removes it if already given. */
  async tap(messageId: Id, reaction: string) {
    const message = this.#stored.find(messageId);
    if (!message) return success(undefined);
    const shown = this.draw(message);
    const wanted = myReactionTo(shown) === reaction ? '' : reaction;
    const drawn = withMyReaction(shown, wanted);
    this.#drawn.set(messageId, drawn);
    this.#onChange();
    return this.#turns.runSerially(async () => {
      // Superseded by a later tap.
      if (this.#drawn.get(messageId) !== drawn) return success(undefined);
      const answer = await this.#syncReaction(messageId, wanted);
      if (this.#drawn.get(messageId) === drawn) this.#drawn.delete(messageId);
      this.#onChange();
      return answer;
    });
  }

  async #syncReaction(messageId: Id, wanted: string) {
    // First find out whether an earlier reaction without a response was stored. Otherwise it could remain next to this
    // one.
    const known = await this.#reloadIfUnsure(messageId);
    if ('failure' in known) return known;
    const mine = myReactionTo(this.#stored.find(messageId));
    if (mine === wanted) return success(undefined);
    const takenBack = mine ? await this.#send(messageId, mine, false) : success(undefined);
    return 'failure' in takenBack || !wanted ? takenBack : this.#send(messageId, wanted, true);
  }

  async #send(messageId: Id, reaction: string, reacts: boolean) {
    const find = () => findReaction(this.#stored.find(messageId), reaction);
    const before = find();
    const answer = await checkAfterLostResponse(reactToMessage(messageId, reaction, reacts), async () => {
      this.#unsure.add(messageId);
      if ('failure' in (await this.#reloadIfUnsure(messageId))) return undefined;
      const { hasReacted, count } = find() ?? { hasReacted: false, count: 0 };
      return hasReacted === reacts ? success({ reaction, hasReacted, count }) : undefined;
    });
    if ('failure' in answer) return answer;
    const now = find();
    // A live count that arrived before the response is at least as recent.
    const count = now === before ? answer.value.count : (now?.count ?? 0);
    this.#stored.apply({ type: 'message.reacted', messageId, reaction, count, hasReacted: reacts });
    return success(undefined);
  }

  async #reloadIfUnsure(messageId: Id) {
    if (!this.#unsure.has(messageId)) return success(undefined);
    const caughtUp = await this.#stored.catchUp();
    if ('value' in caughtUp) this.#unsure.delete(messageId);
    return caughtUp;
  }
}
