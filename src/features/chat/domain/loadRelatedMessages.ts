import type { Id } from '../../../core/paging';
import { putAnswer } from '../../../core/state/putAnswer';
import { getRelatedMessages } from '../data/messagesRepository';
import { putMessage } from './putMessages';

/** A reported message between its neighbours, for those who decide on it. */
export const loadRelatedMessages = (messageId: Id) =>
  putAnswer(
    () => getRelatedMessages(messageId),
    (messages, askedAt) => messages.map((message) => putMessage(message, askedAt)),
  );
