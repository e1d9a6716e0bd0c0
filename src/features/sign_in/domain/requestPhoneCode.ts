import { phoneAuth } from '../../../core/device/phoneAuth';
import { failureOf } from '../../../core/failure';
import { logError } from '../../../core/logging/logger';
import { failed, success, type Result } from '../../../core/result';
import { locate } from '../../../dependency_injection/locator';
import { fullPhoneNumber, PhoneVerificationStore } from './PhoneVerificationStore';

const requestFailure = failureOf('RequestPhoneCodeFailure');

/** Requests a code, or a new one, for the typed phone number. */
export async function requestPhoneCode(): Promise<Result<ReturnType<typeof requestFailure>, void>> {
  const verification = locate(PhoneVerificationStore);
  const request = Symbol('request');
  verification.change({ request });
  try {
    const sentCode = await phoneAuth.requestCode(fullPhoneNumber(verification.value));
    if (verification.value.request === request)
      verification.change({ ...sentCode, sentAt: Date.now(), user: undefined });
    return success(undefined);
  } catch (error) {
    logError(error, 'requesting a phone code');
    return failed(requestFailure(error));
  }
}
