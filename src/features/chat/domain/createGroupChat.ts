import type { Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { loadIntoStore } from '../../../core/state/loadIntoStore';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/chatsRepository';
import { putChat } from './ChatStore';

/** Creates a group chat and returns its id. Retries with the same `requestId` create no duplicate. */
export const createGroupChat = (name: string, userIds: readonly Id[], requestId: Id) =>
  loadIntoStore(
    () => repository.createGroupChat(name, [locate(UserStore).value.user.id, ...userIds], requestId),
    (chat, requestedAt) => putChat(chat, requestedAt).id,
  );
