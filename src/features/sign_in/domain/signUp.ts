import type { AuthenticatedUser } from '../../../core/device/phoneAuth';
import { logError } from '../../../core/logging/logger';
import { failed, type Result } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { signUpWithFirebase, type NewMember, type SignInResult } from '../data/authRepository';
import { signIn } from './logIn';
import { logInFailure, type LogInFailure } from './logInFailure';
import { readSession } from './readSession';
import { SignInAttempt } from './SignInAttempt';
import { startSession } from './startSession';

/** Creates an account for an authenticated user, and signs them in. */
export const signUp = (user: AuthenticatedUser, member: NewMember) =>
  startSession(createAccount(user, member), locate(SignInAttempt).begin(), 'Onboarding Completed');

async function createAccount(
  user: AuthenticatedUser,
  member: NewMember,
): Promise<Result<LogInFailure, SignInResult>> {
  try {
    const accessToken = await user.readIdToken();
    const request = signUpWithFirebase({ thirdPartyUserid: user.uid, accessToken }, member);
    const creation = await readSession(request, { AlreadyExists: 'usernameTaken' });
    if ('value' in creation) return creation;
    // If the response to this or an earlier attempt was lost, the account already exists.
    const existingAccount = await signIn(user);
    return 'value' in existingAccount ? existingAccount : creation;
  } catch (error) {
    logError(error, 'reading the ID token');
    return failed(logInFailure('unknown', error));
  }
}
