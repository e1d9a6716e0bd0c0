import { phoneAuth, type AuthenticatedUser } from '../../../core/device/phoneAuth';
import { logError } from '../../../core/logging/logger';
import { failed, success, type Result } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { signInWithFirebase, type SignInResult } from '../data/authRepository';
import { readSession } from './readSession';
import { logInFailure, type LogInFailure } from './logInFailure';
import { PhoneVerificationStore } from './PhoneVerificationStore';
import { SignInAttempt } from './SignInAttempt';
import { startSession } from './startSession';

/** Signs in with the typed number and code. Can be called again after a failure of the back end. */
export async function logInWithPhone(accountToLink?: AuthenticatedUser): Promise<Result<LogInFailure, void>> {
  const attempt = locate(SignInAttempt).begin();
  const verification = await verifyPhoneNumber(accountToLink);
  return 'failure' in verification ? verification : logInAs(verification.value, attempt);
}

/** Signs in an authenticated user. Fails with `userNotFound` if they have no account yet. */
export const logInAs = (user: AuthenticatedUser, attempt: AbortSignal) => startSession(signIn(user), attempt);

/** With `accountToLink`, which was authenticated with Apple or Google, links the number to that account. */
export async function verifyPhoneNumber(
  accountToLink?: AuthenticatedUser,
): Promise<Result<LogInFailure, AuthenticatedUser>> {
  const verification = locate(PhoneVerificationStore);
  const { verificationId, user: verifiedUser } = verification.value;
  if (verifiedUser) return success(verifiedUser);
  try {
    const outcome = await phoneAuth.confirmCode(verification.value, accountToLink);
    if (typeof outcome === 'string') return failed(logInFailure(outcome));
    // The user may have requested another code meanwhile.
    if (verification.value.verificationId === verificationId) verification.change({ user: outcome });
    return success(outcome);
  } catch (error) {
    logError(error, 'confirming a phone code');
    return failed(logInFailure('unknown', error));
  }
}

export async function signIn(user: AuthenticatedUser): Promise<Result<LogInFailure, SignInResult>> {
  try {
    const accessToken = await user.readIdToken();
    const request = signInWithFirebase({ thirdPartyUserid: user.uid, accessToken });
    return await readSession(request, { NotFound: 'userNotFound' });
  } catch (error) {
    logError(error, 'reading the ID token');
    return failed(logInFailure('unknown', error));
  }
}
