import type { PhoneUser } from '../../../core/device/phoneAuth';
import { extractGraphQLErrorCode } from '../../../core/graphql/GraphQLFailure';
import { logError } from '../../../core/logging/logger';
import { failed, type Result } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { signUpWithFirebase, type NewMember, type SignInResult } from '../data/authRepository';
import { signIn } from './logIn';
import { logInFailure, type LogInFailure } from './logInFailure';
import { SignInAttempt } from './SignInAttempt';
import { startSession } from './startSession';

/** Makes an account for somebody who has proven who they are, and signs them in. */
export const signUp = (user: PhoneUser, member: NewMember) =>
  startSession(makeAccount(user, member), locate(SignInAttempt).begin(), 'Onboarding Completed');

async function makeAccount(user: PhoneUser, member: NewMember): Promise<Result<LogInFailure, SignInResult>> {
  try {
    const accessToken = await user.readIdToken();
    const made = await signUpWithFirebase({ thirdPartyUserid: user.uid, accessToken }, member);
    if ('value' in made && made.value.tokens.accessToken && made.value.profile.user.id) return made;
    // The answer to this attempt, or to the one before, may have got lost: then the account is there.
    const known = await signIn(user);
    if ('value' in known) return known;
    const isTaken = 'failure' in made && extractGraphQLErrorCode(made.failure) === 'AlreadyExists';
    return failed(logInFailure(isTaken ? 'usernameTaken' : 'unknown', made));
  } catch (error) {
    logError(error, 'reading the ID token');
    return failed(logInFailure('unknown', error));
  }
}
