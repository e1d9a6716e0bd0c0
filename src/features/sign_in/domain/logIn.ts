import { trackAnalyticsEvent } from '../../../core/analytics/events';
import { phoneAuth, type PhoneUser } from '../../../core/device/phoneAuth';
import { OperationFailure } from '../../../core/failure';
import { extractGraphQLErrorCode } from '../../../core/graphql/GraphQLFailure';
import { logError } from '../../../core/logging/logger';
import { failed, success, type Result } from '../../../core/result';
import { AuthTokenStore } from '../../../core/session/AuthTokenStore';
import { saveCurrentUser } from '../../../core/session/storedUser';
import { UserStore } from '../../../core/session/UserStore';
import { preferences } from '../../../core/storage/preferences';
import { forgetSession, locate } from '../../../dependency_injection/locator';
import { signInWithFirebase, updateUserPreferredLanguages, type SignInResult } from '../data/authRepository';
import { forgetUser } from './endSession';
import { PhoneVerificationStore } from './PhoneVerificationStore';

export type LogInFailure = OperationFailure<'LogInFailure', 'invalidCode' | 'userNotFound'>;

const logInFailure = (type: LogInFailure['type'], cause?: unknown): LogInFailure =>
  new OperationFailure('LogInFailure', type, cause);

/** Signs in with the number and code that were typed. After a failure of the back end it can simply be called again. */
export async function logInWithPhone(): Promise<Result<LogInFailure, void>> {
  const proven = await provePhoneNumber();
  if ('failure' in proven) return proven;
  const signedIn = await signIn(proven.value);
  if ('failure' in signedIn) return signedIn;
  const started = await startSession(signedIn.value);
  if ('failure' in started) await forgetUser();
  return started;
}

async function provePhoneNumber(): Promise<Result<LogInFailure, PhoneUser>> {
  const verification = locate(PhoneVerificationStore);
  const { verificationId, user: known } = verification.value;
  if (known) return success(known);
  try {
    const user = await phoneAuth.confirmCode(verification.value);
    if (!user) return failed(logInFailure('invalidCode'));
    // Another code may have been asked for meanwhile.
    if (verification.value.verificationId === verificationId) verification.change({ user });
    return success(user);
  } catch (error) {
    logError(error, 'confirming a phone code');
    return failed(logInFailure('unknown', error));
  }
}

async function signIn(user: PhoneUser): Promise<Result<LogInFailure, SignInResult>> {
  try {
    const accessToken = await user.readIdToken();
    const answer = await signInWithFirebase({ thirdPartyUserid: user.uid, accessToken });
    if ('failure' in answer) {
      const isNew = extractGraphQLErrorCode(answer.failure) === 'NotFound';
      return failed(logInFailure(isNew ? 'userNotFound' : 'unknown', answer.failure));
    }
    const { tokens, profile } = answer.value;
    return tokens.accessToken && profile.user.id
      ? answer
      : failed(logInFailure('unknown', 'no session answered'));
  } catch (error) {
    logError(error, 'reading the ID token');
    return failed(logInFailure('unknown', error));
  }
}

async function startSession({ tokens, profile }: SignInResult): Promise<Result<LogInFailure, void>> {
  // The tokens come first: whoever hears of the user makes requests at once.
  const saved = [await locate(AuthTokenStore).saveAuthTokens(tokens), saveCurrentUser(profile)];
  const failure = saved.find((one) => 'failure' in one);
  if (failure) return failed(logInFailure('unknown', failure));
  trackAnalyticsEvent('User Login');
  // What was looked up since the last session belongs to nobody.
  forgetSession();
  locate(UserStore).publish(profile);
  preferences.set('hasUserAgreedToTerms');
  void updateUserPreferredLanguages(profile.languages);
  return success(undefined);
}
