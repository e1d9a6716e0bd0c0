import { backendUrl } from '../environment/backendUrl';
import { asObject, readText, type JsonObject } from '../json';
import { codeRefusal } from './codeRefusal';
import type { PhoneAuth, PhoneUser } from './phoneAuth';

/** Firebase serves no page on a local address, so in the browser the back end sends and checks the codes. */
export const phoneAuth: PhoneAuth = {
  async requestCode(phoneNumber) {
    const answer = await ask('codes', { phoneNumber });
    return { verificationId: required(answer, 'verificationId'), code: '', isProven: false };
  },

  async confirmCode({ verificationId, code }, newcomer) {
    const idToken = await newcomer?.readIdToken();
    const answer = await ask('confirm', { verificationId, code, idToken });
    if (answer.error === 'credential-already-in-use') return this.confirmCode({ verificationId, code });
    return codeRefusal(readText(answer, 'error')) ?? readUser(answer);
  },

  async signOut() {},
};

/** Half of the time that an ID token counts. */
const freshFor = 30 * 60_000;

/** Somebody may take hours to sign up, and proves who they are once. */
export function readUser(answer: JsonObject): PhoneUser {
  const uid = required(answer, 'uid');
  let idToken = required(answer, 'idToken');
  let refreshToken = readText(answer, 'refreshToken');
  let givenAt = Date.now();
  return {
    uid,
    async readIdToken() {
      if (refreshToken && Date.now() - givenAt > freshFor) {
        const renewed = await ask('renew', { refreshToken });
        idToken = required(renewed, 'idToken');
        refreshToken = readText(renewed, 'refreshToken', refreshToken);
        givenAt = Date.now();
      }
      return idToken;
    },
  };
}

export async function ask(path: 'codes' | 'confirm' | 'account' | 'renew', body: object) {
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
  if (!value) throw new Error(readText(answer, 'error', `answered without ${key}`));
  return value;
}
