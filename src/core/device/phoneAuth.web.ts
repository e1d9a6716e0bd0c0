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

export function readUser(answer: JsonObject): PhoneUser {
  const idToken = required(answer, 'idToken');
  return { uid: required(answer, 'uid'), readIdToken: async () => idToken };
}

export async function ask(path: 'codes' | 'confirm' | 'account', body: object) {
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
