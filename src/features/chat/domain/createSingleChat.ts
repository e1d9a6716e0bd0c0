import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import type { Id } from '../../../core/paging';
import { UserStore } from '../../../core/session/UserStore';
import { keepAnswer } from '../../../core/state/keepAnswer';
import { locate } from '../../../dependency_injection/locator';
import * as repository from '../data/chatsRepository';
import { keepChat } from './ChatStore';

/** The direct chat with somebody, made when there is none yet. */
export function createSingleChat(userId: Id) {
  const ask = () => repository.createSingleChat([locate(UserStore).value.user.id, userId]);
  // Asking again finds the chat that the lost answer was about.
  const askTwice = () =>
    lookWhenLost(ask(), async () => {
      const answer = await ask();
      return 'value' in answer ? answer : undefined;
    });
  return keepAnswer(askTwice, (answer, askedAt) => keepChat(answer, askedAt).id);
}
