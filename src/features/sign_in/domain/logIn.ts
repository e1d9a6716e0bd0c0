import { phoneAuth, type PhoneUser } from '../../../core/device/phoneAuth';
import { extractGraphQLErrorCode } from '../../../core/graphql/GraphQLFailure';
import { logError } from '../../../core/logging/logger';
import { failed, success, type Result } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { signInWithFirebase, type SignInResult } from '../data/authRepository';
import { logInFailure, type LogInFailure } from './logInFailure';
import { PhoneVerificationStore } from './PhoneVerificationStore';
import { SignInAttempt } from './SignInAttempt';
import { startSession } from './startSession';

/** Signs in with the number and code that were typed. After a failure of the back end it can simply be called again. */
export async function logInWithPhone(): Promise<Result<LogInFailure, void>> {
  const attempt = locate(SignInAttempt).begin();
  const proven = await provePhoneNumber();
  if ('failure' in proven) return proven;
  const signedIn = await signIn(proven.value);
  if ('failure' in signedIn) return signedIn;
  return startSession(signedIn.value, attempt);
}

export async function provePhoneNumber(): Promise<Result<LogInFailure, PhoneUser>> {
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

export async function signIn(user: PhoneUser): Promise<Result<LogInFailure, SignInResult>> {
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
