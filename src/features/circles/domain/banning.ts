import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import { firstPage, type CursorInput, type Id } from '../../../core/paging';
import { success, successOrNull } from '../../../core/result';
import type { Person } from '../../../core/session/person';
import { getBannedMembers } from '../data/membersRepository';
import { banUserInCircle, unbanUserInCircle } from '../data/peopleRepository';
import { loadCircle } from './loadCircles';

export interface BannedMember {
  readonly person: Person;
  /** In milliseconds. */
  readonly bannedAt: number;
  /** How long the ban lasts; 0 for good. */
  readonly hours: number;
}

export const loadBannedMembers = (circleId: Id, cursor: CursorInput, searchQuery = '') =>
  getBannedMembers({ circleId, cursor, roles: ['MODERATOR', 'MEMBER'], searchQuery });

/** For good. Anybody can be banned, also before they join. */
export async function banUser(circleId: Id, person: Pick<Person, 'id' | 'username'>) {
  const banned = await lookWhenLost(banUserInCircle(circleId, person.id), () =>
    findBan(circleId, person, true),
  );
  if ('value' in banned) void loadCircle(circleId);
  return banned;
}

export const unbanUser = (circleId: Id, person: Pick<Person, 'id' | 'username'>) =>
  lookWhenLost(unbanUserInCircle(circleId, person.id), () => findBan(circleId, person, false));

async function findBan(circleId: Id, { id, username }: Pick<Person, 'id' | 'username'>, isWanted: boolean) {
  const found = successOrNull(await loadBannedMembers(circleId, firstPage(50), username));
  // Whoever was out for some hours already isn't banned for good yet. Not every back end tells, and then not when either.
  const isBanned = found?.items.some(
    ({ person, hours, bannedAt }) => person.id === id && (!isWanted || (hours === 0 && bannedAt > 0)),
  );
  return isBanned === isWanted ? success(id) : undefined;
}
