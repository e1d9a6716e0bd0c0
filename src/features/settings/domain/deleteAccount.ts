import { trackAnalyticsEvent } from '../../../core/analytics/events';
import { lookWhenLost } from '../../../core/graphql/lookWhenLost';
import { refreshMyProfile } from '../../profiles/domain/loadUser';
import { forgetWrittenAtEnd } from '../../sign_in/domain/endSession';
import { deleteAccountRequest, getDeleteAccountReasons } from '../data/accountRepository';

export const loadDeleteAccountReasons = () => getDeleteAccountReasons();

export async function deleteAccount() {
  // Without an account any question is refused, which ends the session: maybe before this answer is here.
  const keepWritten = forgetWrittenAtEnd();
  const answer = await lookWhenLost(deleteAccountRequest(), async () => {
    // Whoever has no account any more is refused, which ends their session. An answer means that nothing was deleted.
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
