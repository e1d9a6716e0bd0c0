import { trackAnalyticsEvent } from '../../../core/analytics/events';
import { failed, success, type Result } from '../../../core/result';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { saveCurrentUser } from '../../../core/session/storedUser';
import { UserStore } from '../../../core/session/UserStore';
import { claimDraftSlot } from '../../../core/storage/draftSlots';
import { signInAllTabs } from '../../../core/storage/otherTabs';
import { preferences } from '../../../core/storage/preferences';
import { forgetSession, locate } from '../../../dependency_injection/locator';
import { PushNotificationsService } from '../../push_notifications/domain/PushNotificationsService';
import { updateUserPreferredLanguages, type SignInResult } from '../data/authRepository';
import { forgetUser, deleteDrafts } from './endSession';
import { logInFailure, type LogInFailure } from './logInFailure';

/** The last step of every sign-in method. The `OnboardingCoordinator` then opens the next page. */
export async function startSession(
  request: Promise<Result<LogInFailure, SignInResult>>,
  attempt: AbortSignal,
  event: 'User Login' | 'Onboarding Completed' = 'User Login',
): Promise<Result<LogInFailure, void>> {
  const result = await request;
  if (attempt.aborted) return failed(logInFailure('aborted'));
  if ('failure' in result) return result;
  const { tokens, profile } = result.value;
  await claimDraftSlot(profile.user.id);
  if (attempt.aborted) return failed(logInFailure('aborted'));
  const store = locate(AuthTokenStore);
  signInAllTabs();
  // Save the tokens first, because subscribers of the `UserStore` send requests at once.
  const savedTokens = await store.saveAuthTokens(tokens);
  const saved = 'failure' in savedTokens || attempt.aborted ? savedTokens : saveCurrentUser(profile);
  if ('failure' in saved || attempt.aborted) {
    // A later attempt may already have saved its own tokens.
    if (store.tokens === tokens) await forgetUser();
    const cause = 'failure' in saved ? saved.failure : undefined;
    return failed(logInFailure(attempt.aborted ? 'aborted' : 'unknown', cause));
  }
  // Discard drafts that were written without a user, and all data loaded before.
  if (!locate(UserStore).isSignedIn) deleteDrafts();
  forgetSession();
  locate(UserStore).publish(profile);
  // Track this only now, because publishing the user also sets the user of the analytics.
  trackAnalyticsEvent(event);
  preferences.set('hasUserAgreedToTerms');
  void updateUserPreferredLanguages(profile.languages);
  void locate(PushNotificationsService).updateDeviceToken();
  return success(undefined);
}
