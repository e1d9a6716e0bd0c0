import { sendAgainWhenLost } from '../../../core/graphql/lookWhenLost';
import type { Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { putAnswer } from '../../../core/state/putAnswer';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/chatsRepository';
import { putChat } from './ChatStore';

/** Returns the id of the direct chat with this user, creating it if needed. Idempotent, so it is safe to retry. */
export const createSingleChat = (userId: Id) =>
  putAnswer(
    () => sendAgainWhenLost(() => repository.createSingleChat([locate(UserStore).value.user.id, userId])),
    (answer, askedAt) => putChat(answer, askedAt).id,
  );
