import type { Id } from '../../../core/paging';
import { locate } from '../../../dependency_injection/locator';
import { changeBlockStatus } from '../data/usersRepository';
import { FollowStore } from './FollowStore';
import { PeopleStore } from './PeopleStore';

/** Blocks or unblocks somebody, shown once it counts. Whoever is blocked is followed no longer, and follows no longer. */
export async function blockUser(userId: Id, shouldBlock: boolean) {
  const outcome = await locate(PeopleStore).wish(userId, 'block', {
    draw: (person) => ({ ...person, isBlocked: shouldBlock, followsMe: !shouldBlock && person.followsMe }),
    send: () => changeBlockStatus(userId, shouldBlock),
    waits: true,
  });
  if ('value' in outcome) locate(FollowStore).confirm(userId, 'follow', () => false);
  return outcome;
}
