import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import { newRequestId } from '../../../core/graphql/newRequestId';
import type { CursorInput, Id } from '../../../core/paging';
import { inviteUsersToCircle, searchNonMemberUsers } from '../data/peopleRepository';

export const searchNonMembers = (circleId: Id, text: string, cursor: CursorInput) =>
  searchNonMemberUsers(circleId, text, cursor);

export function inviteToCircle(circleId: Id, userId: Id) {
  const requestId = newRequestId();
  const send = () => inviteUsersToCircle(circleId, [userId], requestId);
  // Only whoever is invited sees whether it arrived, but under the same id it counts once.
  return lookWhenLost(send(), async () => {
    const again = await send();
    return 'value' in again ? again : undefined;
  });
}
