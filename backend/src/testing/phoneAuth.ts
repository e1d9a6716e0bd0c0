import type { Backend } from '../server.ts';

/** Calls this back end's replacement for Firebase's phone sign-in. */
export async function callPhoneAuth(
  backend: Backend,
  step: 'account' | 'codes' | 'confirm' | 'renew',
  body: object,
) {
  const response = await fetch(`${backend.url}/phone-auth/${step}`, {
    method: 'POST',
    body: JSON.stringify(body),
  });
  return (await response.json()) as Record<string, string>;
}

/** Confirms a phone number by SMS code. With an ID token, the number is added to that user. */
export async function confirmNumber(backend: Backend, phoneNumber: string, idToken?: string) {
  const { verificationId } = await callPhoneAuth(backend, 'codes', { phoneNumber });
  const code = backend.controls.smsCode(phoneNumber);
  return callPhoneAuth(backend, 'confirm', { verificationId, code, idToken });
}

/** The credentials for signing in with this phone number. */
export async function getCredentials(backend: Backend, phoneNumber: string) {
  const { uid, idToken } = await confirmNumber(backend, phoneNumber);
  return { thirdPartyUserid: uid, accessToken: idToken };
}
