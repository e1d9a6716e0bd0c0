import { extractGraphQLErrorCode } from '../../../core/graphql/GraphQLFailure';
import { EnvironmentConfigProvider } from '../../../core/environment/EnvironmentConfigProvider';
import { OperationFailure } from '../../../core/failure';
import { openPage } from '../../../core/navigation/navigation';
import { failed, success, type Result } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { checkVerificationCode, getSignInCaptchaParams, signInWithUsername } from '../data/authRepository';
import type { LogInFailure } from './logInFailure';
import { readSession } from './readSession';
import { SignInAttempt } from './SignInAttempt';
import { startSession } from './startSession';
import { UsernameSignInStore } from './UsernameSignInStore';

/** `canceled`: the user closed the captcha or left the page. Not shown as an error. */
type RequestCodeFailure = OperationFailure<'RequestCodeForUsernameLoginFailure', 'canceled' | 'userNotFound'>;

const requestFailure = (type: RequestCodeFailure['type'], cause?: unknown): RequestCodeFailure =>
  new OperationFailure('RequestCodeForUsernameLoginFailure', type, cause);

/** Requests a code, or a new one, for the typed username. The user must solve a captcha first. */
export async function requestCodeForUsernameLogin(): Promise<Result<RequestCodeFailure, void>> {
  const store = locate(UsernameSignInStore);
  const { username } = store.value;
  const attempt = locate(SignInAttempt).begin();
  const siteKey = await getSignInCaptchaParams();
  if ('failure' in siteKey) return failed(requestFailure('unknown', siteKey.failure));
  const captcha = attempt.aborted ? undefined : await verifyRecaptcha(siteKey.value);
  if (!captcha) return failed(requestFailure('canceled'));
  if (captcha === 'failed') return failed(requestFailure('unknown', 'the captcha failed'));
  const result = await signInWithUsername(username, captcha.token);
  // The user may have requested a code for another username meanwhile.
  if (attempt.aborted) return failed(requestFailure('canceled'));
  if ('failure' in result) {
    const isUnknown = extractGraphQLErrorCode(result.failure) === 'NotFound';
    return failed(requestFailure(isUnknown ? 'userNotFound' : 'unknown', result.failure));
  }
  store.change({ ...result.value, code: '', sentAt: Date.now() });
  return success(undefined);
}

async function verifyRecaptcha(siteKey: string) {
  const { captchaUrl } = await locate(EnvironmentConfigProvider).getEnvironmentConfig();
  return openPage('Captcha', { address: `${captchaUrl}?key=${encodeURIComponent(siteKey)}` });
}

/** Can be called again after a wrong code, and with the same code after a lost response. */
export function logInWithUsername(): Promise<Result<LogInFailure, void>> {
  const { code, sessionInfo } = locate(UsernameSignInStore).value;
  const session = readSession(checkVerificationCode(code, sessionInfo), { InvalidArgument: 'invalidCode' });
  return startSession(session, locate(SignInAttempt).begin());
}
