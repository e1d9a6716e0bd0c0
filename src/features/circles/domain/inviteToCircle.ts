import { sendAgainWhenLost } from '../../../core/graphql/lookWhenLost';
import { newRequestId } from '../../../core/graphql/newRequestId';
import type { CursorInput, Id } from '../../../core/paging';
import { inviteUsersToCircle, searchNonMemberUsers } from '../data/peopleRepository';

export const searchNonMembers = (circleId: Id, text: string, cursor: CursorInput) =>
  searchNonMemberUsers(circleId, text, cursor);

export function inviteToCircle(circleId: Id, userId: Id) {
  const requestId = newRequestId();
  // Only whoever is invited sees whether it arrived, but under the same id it counts once.
  return sendAgainWhenLost(() => inviteUsersToCircle(circleId, [userId], requestId));
}
