import { trackAnalyticsEvent } from '../../../core/analytics/events';
import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { refreshMyProfile } from '../../profiles/domain/loadUser';
import { deleteDraftsAtSessionEnd } from '../../sign_in/domain/endSession';
import { deleteAccountRequest } from '../data/accountRepository';

export { getDeleteAccountReasons } from '../data/accountRepository';

export async function deleteAccount() {
  // Deletes the drafts even if the session ends before this response arrives, because another request was refused.
  const keepWritten = deleteDraftsAtSessionEnd();
  const answer = await checkAfterLostResponse(deleteAccountRequest(), async () => {
    // If the account was deleted, this is refused, which ends the session. Otherwise nothing was deleted.
    await refreshMyProfile();
    return undefined;
  });
  if ('value' in answer) trackAnalyticsEvent('Account Deleted');
  else {
    keepWritten();
    trackAnalyticsEvent('Account Deletion Failed', { cause: 'null', type: answer.failure.type });
  }
  return answer;
}
