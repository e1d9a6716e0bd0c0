import type { Id } from '../../../core/paging';
import * as repository from '../data/usersRepository';

/** Shows glitter on another user's screen, and leaves a message in the direct chat. */
export const sendGlitterBomb = (userId: Id) => repository.sendGlitterBomb(userId);
