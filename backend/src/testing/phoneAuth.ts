import type { Backend } from '../server.ts';

/** Asks what plays the phone provider. */
export async function phoneAuth(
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

/** Goes through the SMS code. With an ID token the number becomes that user's. */
export async function confirmNumber(backend: Backend, phoneNumber: string, idToken?: string) {
  const { verificationId } = await phoneAuth(backend, 'codes', { phoneNumber });
  const code = backend.controls.smsCode(phoneNumber);
  return phoneAuth(backend, 'confirm', { verificationId, code, idToken });
}

/** What the back end wants to see of somebody with this number. */
export async function credentialsFor(backend: Backend, phoneNumber: string) {
  const { uid, idToken } = await confirmNumber(backend, phoneNumber);
  return { thirdPartyUserid: uid, accessToken: idToken };
}
