import type { Id } from '../../../core/paging';
import { loadIntoStore } from '../../../core/state/loadIntoStore';
import { getRelatedMessages } from '../data/messagesRepository';
import { putEntitiesOfMessage } from './putMessages';

/** Loads a reported message and the messages around it, for moderators. */
export const loadRelatedMessages = (messageId: Id) =>
  loadIntoStore(
    () => getRelatedMessages(messageId),
    (messages, requestedAt) => messages.map((message) => putEntitiesOfMessage(message, requestedAt)),
  );
