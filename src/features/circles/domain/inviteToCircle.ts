import { sendAgainWhenLost } from '../../../core/graphql/lookWhenLost';
import { newRequestId } from '../../../core/graphql/newRequestId';
import type { CursorInput, Id } from '../../../core/paging';
import { locate } from '../../../dependency_injection/locator';
import { inviteUsersToCircle, searchNonMemberUsers } from '../data/peopleRepository';

export const searchNonMembers = (circleId: Id, text: string, cursor: CursorInput) =>
  searchNonMemberUsers(circleId, text, cursor);

/** The request ids of those that may have arrived or not. */
class UncertainInvites extends Map<string, Id> {}

export async function inviteToCircle(circleId: Id, userId: Id) {
  const [uncertain, invite] = [locate(UncertainInvites), `${userId} to ${circleId}`];
  const requestId = uncertain.get(invite) ?? newRequestId();
  uncertain.set(invite, requestId);
  // Only whoever is invited sees whether it arrived, but under the same id it counts once.
  const answer = await sendAgainWhenLost(() => inviteUsersToCircle(circleId, [userId], requestId));
  if ('value' in answer) uncertain.delete(invite);
  return answer;
}
