import { backendUrl } from '../environment/backendUrl';
import { asObject, readText, type JsonObject } from '../json';
import { codeRefusal } from './codeRefusal';
import type { PhoneAuth, AuthenticatedUser } from './phoneAuth';

/** Firebase does not support local addresses, so in browsers the back end sends and verifies the codes. */
export const phoneAuth: PhoneAuth = {
  async requestCode(phoneNumber) {
    const response = await postToPhoneAuth('codes', { phoneNumber });
    return { verificationId: readRequiredText(response, 'verificationId'), code: '', isVerified: false };
  },

  async confirmCode({ verificationId, code }, accountToLink) {
    const idToken = await accountToLink?.readIdToken();
    const response = await postToPhoneAuth('confirm', { verificationId, code, idToken });
    if (response.error === 'credential-already-in-use') return this.confirmCode({ verificationId, code });
    return codeRefusal(readText(response, 'error')) ?? readUser(response);
  },

  async signOut() {},
};

/** Half of the lifetime of an ID token. */
const renewAfter = 30 * 60_000;

/** Parses a user whose ID token is renewed when needed, because signing up can take hours. */
export function readUser(response: JsonObject): AuthenticatedUser {
  const uid = readRequiredText(response, 'uid');
  let idToken = readRequiredText(response, 'idToken');
  let refreshToken = readText(response, 'refreshToken');
  let receivedAt = Date.now();
  return {
    uid,
    async readIdToken() {
      if (refreshToken && Date.now() - receivedAt > renewAfter) {
        const renewal = await postToPhoneAuth('renew', { refreshToken });
        idToken = readRequiredText(renewal, 'idToken');
        refreshToken = readText(renewal, 'refreshToken', refreshToken);
        receivedAt = Date.now();
      }
      return idToken;
    },
  };
}

export async function postToPhoneAuth(path: 'codes' | 'confirm' | 'account' | 'renew', body: object) {
  const response = await fetch(`${backendUrl()}/phone-auth/${path}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
    signal: AbortSignal.timeout(30_000),
  });
  return asObject(await response.json());
}

function readRequiredText(response: JsonObject, key: string): string {
  const value = readText(response, key);
  if (!value) throw new Error(readText(response, 'error', `no ${key} in the response`));
  return value;
}
