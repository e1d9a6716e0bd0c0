import { signInWithApple, signInWithGoogle } from '../../../core/device/accountAuth';
import type { AuthenticatedUser } from '../../../core/device/phoneAuth';
import { logError } from '../../../core/logging/logger';
import { failed, success, type Result } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { signInWithDiscord } from '../data/authRepository';
import { authorizeDiscord } from './authorize';
import { logInAs } from './logIn';
import { logInFailure, type LogInFailure } from './logInFailure';
import { readSession } from './readSession';
import { SignInAttempt } from './SignInAttempt';
import { startSession } from './startSession';

const authenticators = { apple: signInWithApple, google: signInWithGoogle };

/** Signs in with an Apple or Google account. `isNew`: the user is authenticated, but has no Ombrel account yet. */
export async function logInWithAppleOrGoogle(
  service: 'apple' | 'google',
): Promise<Result<LogInFailure, { readonly user: AuthenticatedUser; readonly isNew: boolean }>> {
  const attempt = locate(SignInAttempt).begin();
  const authentication = await waitForAuthentication(authenticators[service](), attempt);
  if ('failure' in authentication) return authentication;
  const session = await logInAs(authentication.value, attempt);
  const isNew = 'failure' in session && session.failure.type === 'userNotFound';
  return 'failure' in session && !isNew ? session : success({ user: authentication.value, isNew });
}

/** Signs in with Discord. The first sign-in also creates the account. */
export async function logInWithDiscord(): Promise<Result<LogInFailure, void>> {
  const attempt = locate(SignInAttempt).begin();
  const authentication = await waitForAuthentication(authorizeDiscord(), attempt);
  return 'failure' in authentication
    ? authentication
    : startSession(readSession(signInWithDiscord(authentication.value.code)), attempt);
}

async function waitForAuthentication<Identity>(
  request: Promise<Identity | undefined>,
  attempt: AbortSignal,
): Promise<Result<LogInFailure, Identity>> {
  try {
    const identity = await request;
    if (attempt.aborted) return failed(logInFailure('aborted'));
    return identity ? success(identity) : failed(logInFailure('canceled'));
  } catch (error) {
    logError(error, 'signing in with another service');
    return failed(logInFailure(attempt.aborted ? 'aborted' : 'unknown', error));
  }
}
