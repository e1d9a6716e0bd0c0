import { sendAgainWhenLost } from '../../../core/graphql/lookWhenLost';
import type { Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { putAnswer } from '../../../core/state/putAnswer';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/chatsRepository';
import { putChat } from './ChatStore';

/** The direct chat with somebody, made when there is none yet. Asking again finds the one that a lost answer was about. */
export const createSingleChat = (userId: Id) =>
  putAnswer(
    () => sendAgainWhenLost(() => repository.createSingleChat([locate(UserStore).value.user.id, userId])),
    (answer, askedAt) => putChat(answer, askedAt).id,
  );
