import { retryAfterLostResponse } from '../../../core/graphql/lostResponses';
import type { Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { loadIntoStore } from '../../../core/state/loadIntoStore';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/chatsRepository';
import { putChat } from './ChatStore';

/** Returns the id of the direct chat with this user, creating it if needed. Idempotent, so it is safe to retry. */
export const createSingleChat = (userId: Id) =>
  loadIntoStore(
    () =>
      retryAfterLostResponse(() => repository.createSingleChat([locate(UserStore).value.user.id, userId])),
    (chat, requestedAt) => putChat(chat, requestedAt).id,
  );
