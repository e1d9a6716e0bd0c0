import { sendAgainWhenLost } from '../../../core/graphql/lookWhenLost';
import { newRequestId } from '../../../core/graphql/newRequestId';
import type { CursorInput, Id } from '../../../core/paging';
import { KeptTexts } from '../../../core/session/KeptTexts';
import { locate } from '../../../dependency_injection/locator';
import { inviteUsersToCircle, searchNonMemberUsers } from '../data/peopleRepository';

export const searchNonMembers = (circleId: Id, text: string, cursor: CursorInput) =>
  searchNonMemberUsers(circleId, text, cursor);

export async function inviteToCircle(circleId: Id, userId: Id) {
  // Until somebody knows whether it has arrived, each try is the same one, also after a new start.
  const [kept, place] = [locate(KeptTexts), `recent invitation of ${userId} to ${circleId}`];
  const requestId = kept.at(place) || newRequestId();
  kept.keep(place, requestId);
  // Only whoever is invited sees whether it arrived, but under the same id it counts once.
  const answer = await sendAgainWhenLost(() => inviteUsersToCircle(circleId, [userId], requestId));
  if ('value' in answer) kept.keep(place, '');
  return answer;
}
