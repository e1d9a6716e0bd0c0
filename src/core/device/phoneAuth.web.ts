import { backendUrl } from '../environment/backendUrl';
import { asObject, readText, type JsonObject } from '../json';
import { codeRefusal } from './codeRefusal';
import type { PhoneAuth, AuthenticatedUser } from './phoneAuth';

/** Firebase does not support local addresses, so in browsers the back end sends and verifies the codes. */
export const phoneAuth: PhoneAuth = {
  async requestCode(phoneNumber) {
    const answer = await postToPhoneAuth('codes', { phoneNumber });
    return { verificationId: required(answer, 'verificationId'), code: '', isProven: false };
  },

  async confirmCode({ verificationId, code }, accountToLink) {
    const idToken = await accountToLink?.readIdToken();
    const answer = await postToPhoneAuth('confirm', { verificationId, code, idToken });
    if (answer.error === 'credential-already-in-use') return this.confirmCode({ verificationId, code });
    return codeRefusal(readText(answer, 'error')) ?? readUser(answer);
  },

  async signOut() {},
};

/** Half of the lifetime of an ID token. */
const freshFor = 30 * 60_000;

/** Parses a user whose ID token is renewed when needed, because signing up can take hours. */
export function readUser(answer: JsonObject): AuthenticatedUser {
  const uid = required(answer, 'uid');
  let idToken = required(answer, 'idToken');
  let refreshToken = readText(answer, 'refreshToken');
  let givenAt = Date.now();
  return {
    uid,
    async readIdToken() {
      if (refreshToken && Date.now() - givenAt > freshFor) {
        const renewed = await postToPhoneAuth('renew', { refreshToken });
        idToken = required(renewed, 'idToken');
        refreshToken = readText(renewed, 'refreshToken', refreshToken);
        givenAt = Date.now();
      }
      return idToken;
    },
  };
}

export async function postToPhoneAuth(path: 'codes' | 'confirm' | 'account' | 'renew', body: object) {
  const answer = await fetch(`${backendUrl()}/phone-auth/${path}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify(body),
    signal: AbortSignal.timeout(30_000),
  });
  return asObject(await answer.json());
}

function required(answer: JsonObject, key: string): string {
  const value = readText(answer, key);
  if (!value) throw new Error(readText(answer, 'error', `no ${key} in the response`));
  return value;
}
