import { createHash, randomInt, randomUUID } from 'node:crypto';
import { readToken, signToken } from './jwt.ts';

const codeLifetime = 5 * 60_000;
const idTokenLifetime = 3600;

/** Named like the errors of the phone provider for which this stands in. */
export type PhoneSignInError =
  | 'invalid-phone-number'
  | 'invalid-verification-id'
  | 'invalid-verification-code'
  | 'session-expired';

export interface SentCode {
  verificationId: string;
  phoneNumber: string;
  code: string;
  sentAt: number;
  isUsed: boolean;
}

/** A number keeps its user for ever, over restarts too. */
export const uidOfNumber = (phoneNumber: string) =>
  createHash('sha256').update(phoneNumber).digest('base64url').replace(/\W/g, 'x').slice(0, 28);

/** Sets the country's code apart, which the app asks for by itself: "+1 2025550101". */
export const spacedNumber = (phoneNumber: string) =>
  phoneNumber.replace(/^\+([17]|2[07]|3[0-469]|4[013-9]|5[1-8]|6[0-6]|8[1246]|9[0-58]|\d{3})/, '$& ');

/** Sends and checks SMS codes in place of the phone provider, which serves no browser on a local address. */
export class PhoneSignIn {
  #time: () => number;
  #send: (code: SentCode) => void;
  #sent = new Map<string, SentCode>();

  constructor(time: () => number, send: (code: SentCode) => void) {
    this.#time = time;
    this.#send = send;
  }

  /** The newest code of each number, newest first. */
  get openCodes(): SentCode[] {
    return [...this.#sent.values()].filter((sent) => !sent.isUsed && !this.#hasExpired(sent)).toReversed();
  }

  requestCode(typedNumber: string): { verificationId: string } | { error: PhoneSignInError } {
    const phoneNumber = typedNumber.replace(/[\s().-]/g, '');
    if (!/^\+[1-9]\d{6,14}$/.test(phoneNumber)) return { error: 'invalid-phone-number' };
    for (const old of this.#sent.values())
      if (old.phoneNumber === phoneNumber) this.#sent.delete(old.verificationId);
    const sent = {
      verificationId: randomUUID(),
      phoneNumber,
      code: String(randomInt(1_000_000)).padStart(6, '0'),
      sentAt: this.#time(),
      isUsed: false,
    };
    this.#sent.set(sent.verificationId, sent);
    this.#send(sent);
    return { verificationId: sent.verificationId };
  }

  confirm(
    verificationId: string,
    code: string,
  ): { uid: string; idToken: string } | { error: PhoneSignInError } {
    const sent = this.#sent.get(verificationId);
    if (!sent) return { error: 'invalid-verification-id' };
    if (this.#hasExpired(sent)) return { error: 'session-expired' };
    if (sent.code !== code) return { error: 'invalid-verification-code' };
    // It stays good for whoever asked for it: the answer may not have reached them.
    sent.isUsed = true;
    const uid = uidOfNumber(sent.phoneNumber);
    const exp = Math.floor(this.#time() / 1000) + idTokenLifetime;
    return { uid, idToken: signToken({ sub: uid, exp, use: 'phone', phone_number: sent.phoneNumber }) };
  }

  /** The phone number that an ID token confirms, if the token is good and of this user. */
  numberOf(uid: string, idToken: string): string | undefined {
    const claims = readToken(idToken);
    const isGood = claims?.use === 'phone' && claims.sub === uid && claims.exp * 1000 > this.#time();
    return isGood ? claims.phone_number : undefined;
  }

  #hasExpired = (sent: SentCode) => this.#time() - sent.sentAt > codeLifetime;
}
