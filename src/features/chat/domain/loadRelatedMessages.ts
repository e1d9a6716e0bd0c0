import type { Id } from '../../../core/paging';
import { keepAnswer } from '../../../core/state/keepAnswer';
import { getRelatedMessages } from '../data/messagesRepository';
import { keepMessage } from './keepMessages';

/** A reported message between its neighbours, for those who decide on it. */
export const loadRelatedMessages = (messageId: Id) =>
  keepAnswer(
    () => getRelatedMessages(messageId),
    (messages, askedAt) => messages.map((message) => keepMessage(message, askedAt)),
  );
