import { KeptChanges } from '../../../core/files/KeptChanges';
import { isAnswerLost } from '../../../core/graphql/GraphQLFailure';
import { sendAgainWhenLost } from '../../../core/graphql/lookWhenLost';
import { newRequestId } from '../../../core/graphql/newRequestId';
import type { CursorInput, Id } from '../../../core/paging';
import { inviteUsersToCircle, searchNonMemberUsers } from '../data/peopleRepository';

export const searchNonMembers = (circleId: Id, text: string, cursor: CursorInput) =>
  searchNonMemberUsers(circleId, text, cursor);

/** Whoever invites somebody again later than that means a second invitation. */
const longestTry = 24 * 60 * 60 * 1000;

export async function inviteToCircle(circleId: Id, userId: Id) {
  // Until somebody knows whether it has arrived, each try is the same one, also after a new start.
  const kept = new KeptChanges<{ requestId?: Id; sentAt?: number }>(
    `recent invitation of ${userId} to ${circleId}`,
  );
  const { requestId: last, sentAt = 0 } = kept.read();
  const requestId = (Date.now() - sentAt < longestTry && last) || newRequestId();
  kept.keep({ requestId, sentAt: Date.now() });
  // Only whoever is invited sees whether it arrived, but under the same id it counts once.
  const answer = await sendAgainWhenLost(() => inviteUsersToCircle(circleId, [userId], requestId));
  if ('value' in answer || !isAnswerLost(answer.failure)) kept.clear();
  return answer;
}
