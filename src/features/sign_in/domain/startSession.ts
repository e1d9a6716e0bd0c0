import { trackAnalyticsEvent } from '../../../core/analytics/events';
import { failed, success, type Result } from '../../../core/result';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { saveCurrentUser } from '../../../core/session/storedUser';
import { UserStore } from '../../../core/session/UserStore';
import { openDrawer } from '../../../core/storage/drawers';
import { signInAllTabs } from '../../../core/storage/otherTabs';
import { preferences } from '../../../core/storage/preferences';
import { forgetSession, locate } from '../../../dependency_injection/locator';
import { PushNotificationsService } from '../../push_notifications/domain/PushNotificationsService';
import { updateUserPreferredLanguages, type SignInResult } from '../data/authRepository';
import { forgetUser, forgetWritten } from './endSession';
import { logInFailure, type LogInFailure } from './logInFailure';

/** Where every way to sign in ends. `openMainPage` leads on from here. */
export async function startSession(
  request: Promise<Result<LogInFailure, SignInResult>>,
  attempt: AbortSignal,
  event: 'User Login' | 'Onboarding Completed' = 'User Login',
): Promise<Result<LogInFailure, void>> {
  const answer = await request;
  if (attempt.aborted) return failed(logInFailure('left'));
  if ('failure' in answer) return answer;
  const { tokens, profile } = answer.value;
  await openDrawer(profile.user.id);
  if (attempt.aborted) return failed(logInFailure('left'));
  const store = locate(AuthTokenStore);
  signInAllTabs();
  // The tokens come first: whoever hears of the user makes requests at once.
  const savedTokens = await store.saveAuthTokens(tokens);
  const saved = 'failure' in savedTokens || attempt.aborted ? savedTokens : saveCurrentUser(profile);
  if ('failure' in saved || attempt.aborted) {
    // A later attempt may have brought its own by now.
    if (store.tokens === tokens) await forgetUser();
    const cause = 'failure' in saved ? saved.failure : undefined;
    return failed(logInFailure(attempt.aborted ? 'left' : 'unknown', cause));
  }
  // What was looked up and written since the last session belongs to nobody.
  if (!locate(UserStore).isSignedIn) forgetWritten();
  forgetSession();
  locate(UserStore).publish(profile);
  // The analytics know by now who it is.
  trackAnalyticsEvent(event);
  preferences.set('hasUserAgreedToTerms');
  void updateUserPreferredLanguages(profile.languages);
  void locate(PushNotificationsService).updateDeviceToken();
  return success(undefined);
}
