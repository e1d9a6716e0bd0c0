import type { Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { keepAnswer } from '../../../core/state/keepAnswer';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/chatsRepository';
import { keepChat } from './ChatStore';

/** A new chat with several others. Another try under the same `requestId` finds the one that a lost answer was about. */
export const createGroupChat = (name: string, userIds: readonly Id[], requestId: Id) =>
  keepAnswer(
    () => repository.createGroupChat(name, [locate(UserStore).value.user.id, ...userIds], requestId),
    (answer, askedAt) => keepChat(answer, askedAt).id,
  );
