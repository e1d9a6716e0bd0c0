import type { AuthenticatedUser } from '../../../core/device/phoneAuth';
import { retryAfterLostResponse } from '../../../core/graphql/lostResponses';
import { logError } from '../../../core/logging/logger';
import { failed, mapFailure, type Result } from '../../../core/result';
import { updateUserPhone } from '../data/authRepository';
import { verifyPhoneNumber } from './logIn';
import { logInFailure, type LogInFailure } from './logInFailure';

/** Sets the typed number for the signed-in user, and links it to `owner`, their Apple or Google sign-in. */
export async function changePhoneNumber(owner?: AuthenticatedUser): Promise<Result<LogInFailure, void>> {
  const verification = await verifyPhoneNumber(owner);
  if ('failure' in verification) return verification;
  try {
    const token = await verification.value.readIdToken();
    const request = retryAfterLostResponse(() => updateUserPhone(token));
    return await mapFailure(request, (cause) => logInFailure('unknown', cause));
  } catch (error) {
    logError(error, 'reading the ID token');
    return failed(logInFailure('unknown', error));
  }
}
