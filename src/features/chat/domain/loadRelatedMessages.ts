import type { Id } from '../../../core/paging';
import { putAnswer } from '../../../core/state/putAnswer';
import { getRelatedMessages } from '../data/messagesRepository';
import { putMessage } from './putMessages';

/** Loads a reported message and the messages around it, for moderators. */
export const loadRelatedMessages = (messageId: Id) =>
  putAnswer(
    () => getRelatedMessages(messageId),
    (messages, askedAt) => messages.map((message) => putMessage(message, askedAt)),
  );
