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

const ask = { apple: signInWithApple, google: signInWithGoogle };

/** `isNew`: the user is authenticated, but has no Ombrel account yet. */
export async function logInWithAccount(
  service: 'apple' | 'google',
): Promise<Result<LogInFailure, { readonly user: AuthenticatedUser; readonly isNew: boolean }>> {
  const attempt = locate(SignInAttempt).begin();
  const asked = await provenBy(ask[service](), attempt);
  if ('failure' in asked) return asked;
  const loggedIn = await logInAs(asked.value, attempt);
  const isNew = 'failure' in loggedIn && loggedIn.failure.type === 'userNotFound';
  return 'failure' in loggedIn && !isNew ? loggedIn : success({ user: asked.value, isNew });
}

/** The first sign-in also creates the account. */
export async function logInWithDiscord(): Promise<Result<LogInFailure, void>> {
  const attempt = locate(SignInAttempt).begin();
  const asked = await provenBy(authorizeDiscord(), attempt);
  return 'failure' in asked ? asked : startSession(readSession(signInWithDiscord(asked.value.code)), attempt);
}

async function provenBy<Proof>(
  asking: Promise<Proof | undefined>,
  attempt: AbortSignal,
): Promise<Result<LogInFailure, Proof>> {
  try {
    const proof = await asking;
    if (attempt.aborted) return failed(logInFailure('left'));
    return proof ? success(proof) : failed(logInFailure('canceled'));
  } catch (error) {
    logError(error, 'signing in with another service');
    return failed(logInFailure(attempt.aborted ? 'left' : 'unknown', error));
  }
}
