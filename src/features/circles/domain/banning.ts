import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { firstPage, type CursorInput, type Id } from '../../../core/paging';
import { success, successOrNull } from '../../../core/result';
import type { Person } from '../../../core/session/person';
import { getBannedMembers } from '../data/membersRepository';
import { banUserInCircle, unbanUserInCircle } from '../data/invitesAndBansRepository';
import { loadCircle } from './loadCircles';

export interface BannedMember {
  readonly person: Person;
  /** A timestamp in milliseconds; 0 if the back end doesn't return it. */
  readonly bannedAt: number;
  /** How long the ban lasts; 0 if it is permanent or the duration is unknown. */
  readonly hours: number;
}

export const loadBannedMembers = (circleId: Id, cursor: CursorInput, searchQuery = '') =>
  getBannedMembers({ circleId, cursor, roles: ['MODERATOR', 'MEMBER'], searchQuery });

/** Bans a user permanently. Non-members can be banned too. */
export async function banUser(circleId: Id, person: Pick<Person, 'id' | 'username'>) {
  const result = await checkAfterLostResponse(banUserInCircle(circleId, person.id), () =>
    checkBan(circleId, person, true),
  );
  if ('value' in result) void loadCircle(circleId);
  return result;
}

export const unbanUser = (circleId: Id, person: Pick<Person, 'id' | 'username'>) =>
  checkAfterLostResponse(unbanUserInCircle(circleId, person.id), () => checkBan(circleId, person, false));

async function checkBan(
  circleId: Id,
  { id, username }: Pick<Person, 'id' | 'username'>,
  shouldBeBanned: boolean,
) {
  const bannedMembers = successOrNull(await loadBannedMembers(circleId, firstPage(50), username));
  // Only a permanent ban counts as done, not an earlier temporary one. If the duration is unknown, `bannedAt` is 0.
  const isBanned = bannedMembers?.items.some(
    ({ person, hours, bannedAt }) => person.id === id && (!shouldBeBanned || (hours === 0 && bannedAt > 0)),
  );
  return isBanned === shouldBeBanned ? success(id) : undefined;
}
