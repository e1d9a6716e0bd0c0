import { trackAnalyticsEvent } from '../../../core/analytics/events';
import { checkAfterLostResponse } from '../../../core/graphql/lostResponses';
import { refreshMyProfile } from '../../profiles/domain/loadUser';
import { deleteDraftsAtSessionEnd } from '../../sign_in/domain/endSession';
import { deleteAccountRequest } from '../data/accountRepository';

export { getDeleteAccountReasons } from '../data/accountRepository';

export async function deleteAccount() {
  // After the deletion, the response to another request can end the session before this response arrives. The drafts
  // must be deleted in that case too.
  const keepDrafts = deleteDraftsAtSessionEnd();
  const result = await checkAfterLostResponse(deleteAccountRequest(), async () => {
    // If the account was deleted, the back end refuses this request, which ends the session.
    await refreshMyProfile();
    return undefined;
  });
  if ('value' in result) trackAnalyticsEvent('Account Deleted');
  else {
    keepDrafts();
    trackAnalyticsEvent('Account Deletion Failed', { cause: 'null', type: result.failure.type });
  }
  return result;
}
