import type { Id } from '../../../core/paging';
import { ChangeSignal } from '../../../core/state/ChangeSignal';
import type { LogicalTime } from '../../../core/state/OptimisticStore';
import { locate } from '../../../dependency_injection/locator';
import { changeBlockStatus } from '../data/usersRepository';
import { FollowStore } from './FollowStore';
import { PeopleStore } from './PeopleStore';

/** Changes when the user has blocked or unblocked somebody. */
export const blockChanges = new ChangeSignal();

/** Blocks or unblocks a user, shown once the back end confirms. Blocking ends following in both directions. */
export async function blockUser(userId: Id, shouldBlock: boolean) {
  const people = locate(PeopleStore);
  const result = await people.update(userId, 'block', {
    apply: withBlock(shouldBlock),
    send: () => changeBlockStatus(userId, shouldBlock),
    waitForResponse: (person) => ({ ...person, isBlockPending: true }),
  });
  if ('failure' in result) return result;
  locate(FollowStore).confirm(userId, 'follow', () => false);
  blockChanges.report();
  // A user known only from a list has no profile yet that could show the change.
  if (!people.get(userId)) await people.load(userId);
  return result;
}

/** Stores the blocked state of a user from the list of blocked users. */
export const putBlockedState = (userId: Id, requestedAt: LogicalTime) =>
  locate(PeopleStore).confirm(userId, 'block', withBlock(true), requestedAt);

const withBlock =
  (isBlocked: boolean) =>
  <Item extends { followsMe: boolean }>(person: Item) => ({
    ...person,
    isBlocked,
    followsMe: !isBlocked && person.followsMe,
  });
