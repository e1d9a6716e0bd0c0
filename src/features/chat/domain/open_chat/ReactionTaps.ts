import { checkAfterLostResponse } from '../../../../core/graphql/lostResponses';
import type { Id } from '../../../../core/paging';
import { success } from '../../../../core/result';
import { SerialTaskQueue } from '../../../../core/SerialTaskQueue';
import { reactToMessage } from '../../data/messagesRepository';
import type { ChatMessage } from '../chatMessage';
import { findReaction, getMyReaction, withMyReaction } from './messageReactions';
import type { StoredMessages } from './StoredMessages';

/**
 * Shows the signed-in user's reactions in one chat optimistically. Live counts for a message are hidden until the back
 * end has responded, because they don't show whether they already include the user's own reaction.
 */
export class ReactionTaps {
  readonly #storedMessages: StoredMessages;
  readonly #onChange: () => void;
  readonly #optimisticMessages = new Map<Id, ChatMessage>();
  /** Messages whose last reaction got no response, and that weren't reloaded since. */
  readonly #idsToReload = new Set<Id>();
  readonly #queue = new SerialTaskQueue();

  constructor(storedMessages: StoredMessages, onChange: () => void) {
    this.#storedMessages = storedMessages;
    this.#onChange = onChange;
  }

  withPendingReaction = (message: ChatMessage): ChatMessage =>
    this.#optimisticMessages.get(message.id) ?? message;

  /** Adds this reaction, replacing a different one, or removes it if already given. */
  async tap(messageId: Id, reaction: string) {
    const message = this.#storedMessages.findMessage(messageId);
    if (!message) return success(undefined);
    const shownMessage = this.withPendingReaction(message);
    const newReaction = getMyReaction(shownMessage) === reaction ? '' : reaction;
    const optimisticMessage = withMyReaction(shownMessage, newReaction);
    this.#optimisticMessages.set(messageId, optimisticMessage);
    this.#onChange();
    return this.#queue.runSerially(async () => {
      // Superseded by a later tap.
      if (this.#optimisticMessages.get(messageId) !== optimisticMessage) return success(undefined);
      const result = await this.#syncReaction(messageId, newReaction);
      if (this.#optimisticMessages.get(messageId) === optimisticMessage)
        this.#optimisticMessages.delete(messageId);
      this.#onChange();
      return result;
    });
  }

  async #syncReaction(messageId: Id, newReaction: string) {
    // First find out whether an earlier reaction without a response was stored. Otherwise it could remain next to this
    // one.
    const reload = await this.#reloadIfNeeded(messageId);
    if ('failure' in reload) return reload;
    const storedReaction = getMyReaction(this.#storedMessages.findMessage(messageId));
    if (storedReaction === newReaction) return success(undefined);
    const removal = storedReaction ? await this.#send(messageId, storedReaction, false) : success(undefined);
    return 'failure' in removal || !newReaction ? removal : this.#send(messageId, newReaction, true);
  }

  async #send(messageId: Id, reaction: string, isAdded: boolean) {
    const findStoredReaction = () => findReaction(this.#storedMessages.findMessage(messageId), reaction);
    const reactionBefore = findStoredReaction();
    const result = await checkAfterLostResponse(reactToMessage(messageId, reaction, isAdded), async () => {
      this.#idsToReload.add(messageId);
      if ('failure' in (await this.#reloadIfNeeded(messageId))) return undefined;
      const { hasReacted, count } = findStoredReaction() ?? { hasReacted: false, count: 0 };
      return hasReacted === isAdded ? success({ reaction, hasReacted, count }) : undefined;
    });
    if ('failure' in result) return result;
    const reactionNow = findStoredReaction();
    // A live count that arrived before the response is at least as recent.
    const count = reactionNow === reactionBefore ? result.value.count : (reactionNow?.count ?? 0);
    this.#storedMessages.apply({ type: 'message.reacted', messageId, reaction, count, hasReacted: isAdded });
    return success(undefined);
  }

  async #reloadIfNeeded(messageId: Id) {
    if (!this.#idsToReload.has(messageId)) return success(undefined);
    const reload = await this.#storedMessages.catchUp();
    if ('value' in reload) this.#idsToReload.delete(messageId);
    return reload;
  }
}
