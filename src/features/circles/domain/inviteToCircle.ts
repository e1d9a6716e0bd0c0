import { StoredFields } from '../../../core/files/StoredFields';
import { isOutcomeUnknown } from '../../../core/graphql/GraphQLFailure';
import { newRequestId } from '../../../core/graphql/newRequestId';
import type { Id } from '../../../core/paging';
import { inviteUsersToCircle } from '../data/invitesAndBansRepository';

export { searchNonMemberUsers } from '../data/invitesAndBansRepository';

/** After this time, inviting the same user again counts as a new invitation, not as a retry. */
const retryWindow = 24 * 60 * 60 * 1000;

/**
 * Invites a user. Not retried automatically after a lost response, because some back ends would send a second
 * invitation. The app can't check whether it arrived: some users get only a notification, and no chat message.
 */
export async function inviteToCircle(circleId: Id, userId: Id) {
  // While the outcome is unknown, retries use the same request id, even after an app restart.
  const storage = new StoredFields<{ requestId?: Id; sentAt?: number }>(
    `recent invitation of ${userId} to ${circleId}`,
  );
  const { requestId: lastRequestId, sentAt = 0 } = storage.read();
  const requestId = (Date.now() - sentAt < retryWindow && lastRequestId) || newRequestId();
  storage.save({ requestId, sentAt: Date.now() });
  const result = await inviteUsersToCircle(circleId, [userId], requestId);
  if ('value' in result || !isOutcomeUnknown(result.failure)) storage.clear();
  return result;
}
