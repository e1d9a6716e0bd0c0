import type { Id } from '../../../core/paging';
import type { Moment } from '../../../core/state/OptimisticStore';
import { locate } from '../../../dependency_injection/locator';
import { changeBlockStatus } from '../data/usersRepository';
import { FollowStore } from './FollowStore';
import { PeopleStore } from './PeopleStore';

/** Blocks or unblocks somebody, shown once it counts. Whoever is blocked is followed no longer, and follows no longer. */
export async function blockUser(userId: Id, shouldBlock: boolean) {
  const people = locate(PeopleStore);
  const outcome = await people.wish(userId, 'block', {
    draw: withBlock(shouldBlock),
    send: () => changeBlockStatus(userId, shouldBlock),
    waits: true,
  });
  if ('failure' in outcome) return outcome;
  locate(FollowStore).confirm(userId, 'follow', () => false);
  // Of whom only a list has told, nothing else would show it.
  if (!people.get(userId)) await people.load(userId);
  return outcome;
}

/** Takes in what a list of blocked people tells. */
export const putBlocked = (userId: Id, askedAt: Moment) =>
  locate(PeopleStore).confirm(userId, 'block', withBlock(true), askedAt);

const withBlock =
  (isBlocked: boolean) =>
  <Known extends { followsMe: boolean }>(person: Known) => ({
    ...person,
    isBlocked,
    followsMe: !isBlocked && person.followsMe,
  });
