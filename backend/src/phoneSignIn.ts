import { createHash, randomInt, randomUUID } from 'node:crypto';
import { readToken, signToken } from './jwt.ts';

const codeLifetime = 5 * 60_000;
/** In seconds. As with Firebase, clients renew the ID token with a refresh token. */
const idTokenLifetime = 3600;
const refreshTokenLifetime = 30 * 24 * 3600;

/** The same error codes as Firebase's. */
type PhoneSignInError =
  | 'invalid-phone-number'
  | 'invalid-verification-id'
  | 'invalid-verification-code'
  | 'session-expired'
  | 'invalid-user-token'
  | 'user-token-expired'
  | 'credential-already-in-use';

export interface SentCode {
  verificationId: string;
  /** Or an e-mail address, for a person without a phone number who signs in by user name. */
  phoneNumber: string;
  code: string;
  sentAt: number;
  isUsed: boolean;
}

/** Derives a user id from a phone number or e-mail address, so that it stays the same after a restart. */
export const createUid = (phoneNumber: string) =>
  createHash('sha256').update(phoneNumber).digest('base64url').replace(/\W/g, 'x').slice(0, 28);

/** Puts a space after the country code, which has its own field in the app: "+1 2025550101". */
export const formatPhoneNumber = (phoneNumber: string) =>
  phoneNumber.replace(/^\+([17]|2[07]|3[0-469]|4[013-9]|5[1-8]|6[0-6]|8[1246]|9[0-58]|\d{3})/, '$& ');

interface SignedInUser {
  uid: string;
  idToken: string;
  refreshToken: string;
}

/** Replaces Firebase's phone sign-in, which doesn't support browsers on a local address: sends and checks SMS codes. */
export class PhoneSignIn {
  #getTime: () => number;
  #send: (code: SentCode) => void;
  #findMemberUid: (phoneNumber: string) => string | undefined;
  #sentCodes = new Map<string, SentCode>();
  /** User ids by confirmed phone number. */
  #uids = new Map<string, string>();

  constructor(
    getTime: () => number,
    send: (code: SentCode) => void,
    findMemberUid: (phoneNumber: string) => string | undefined,
  ) {
    this.#getTime = getTime;
    this.#send = send;
    this.#findMemberUid = findMemberUid;
  }

  /** Unused codes that haven't expired, newest first; at most one per number. */
  get unusedCodes(): SentCode[] {
    return [...this.#sentCodes.values()]
      .filter((sent) => !sent.isUsed && !this.#hasExpired(sent))
      .toReversed();
  }

  requestCode(typedNumber: string): { verificationId: string } | { error: PhoneSignInError } {
    const phoneNumber = typedNumber.replace(/[\s().-]/g, '');
    if (!/^\+[1-9]\d{6,14}$/.test(phoneNumber)) return { error: 'invalid-phone-number' };
    return this.sendCode(phoneNumber);
  }

  sendCode(phoneNumber: string): { verificationId: string } {
    for (const previous of this.#sentCodes.values())
      if (previous.phoneNumber === phoneNumber) this.#sentCodes.delete(previous.verificationId);
    const sent = {
      verificationId: randomUUID(),
      phoneNumber,
      code: String(randomInt(1_000_000)).padStart(6, '0'),
      sentAt: this.#getTime(),
      isUsed: false,
    };
    this.#sentCodes.set(sent.verificationId, sent);
    this.#send(sent);
    return { verificationId: sent.verificationId };
  }

  /** Signs in by SMS code. With the ID token of an Apple or Google user, adds the number to that user instead. */
  confirmCode(
    verificationId: string,
    code: string,
    idToken?: string,
  ): SignedInUser | { error: PhoneSignInError } {
    const sent = this.checkCode(verificationId, code);
    if ('error' in sent) return sent;
    const { phoneNumber } = sent;
    const owner = this.#uids.get(phoneNumber) ?? this.#findMemberUid(phoneNumber);
    const claims = idToken === undefined ? undefined : readToken(idToken);
    if (idToken !== undefined && claims?.use !== 'phone') return { error: 'invalid-user-token' };
    if (claims && owner && owner !== claims.sub) return { error: 'credential-already-in-use' };
    const uid = claims?.sub ?? owner ?? createUid(phoneNumber);
    this.#uids.set(phoneNumber, uid);
    return this.issueTokens(uid, phoneNumber);
  }

  checkCode(verificationId: string, code: string): SentCode | { error: PhoneSignInError } {
    const sent = this.#sentCodes.get(verificationId);
    if (!sent) return { error: 'invalid-verification-id' };
    if (this.#hasExpired(sent)) return { error: 'session-expired' };
    if (sent.code !== code) return { error: 'invalid-verification-code' };
    // The code stays valid, so that a client can retry after a lost response.
    sent.isUsed = true;
    return sent;
  }

  /** Issues tokens for a user whose identity was verified by SMS code, Apple or Google. */
  issueTokens(uid: string, phoneNumber = this.#findPhoneNumber(uid)): SignedInUser {
    const now = Math.floor(this.#getTime() / 1000);
    const claims = { sub: uid, phone_number: phoneNumber };
    return {
      uid,
      idToken: signToken({ ...claims, use: 'phone', exp: now + idTokenLifetime }),
      refreshToken: signToken({ ...claims, use: 'phone refresh', exp: now + refreshTokenLifetime }),
    };
  }

  /** Issues new tokens for the same user. */
  renewTokens(refreshToken: string): SignedInUser | { error: PhoneSignInError } {
    const claims = readToken(refreshToken);
    const isValid = claims?.use === 'phone refresh' && claims.exp * 1000 > this.#getTime();
    return isValid ? this.issueTokens(claims.sub, claims.phone_number) : { error: 'user-token-expired' };
  }

  /** Returns true if the ID token is valid and belongs to this user. */
  isIdTokenOf = (uid: string, idToken: string) => this.#claimsOf(uid, idToken) !== undefined;

  /** Returns the phone number in a valid ID token. Apple and Google users have none at first. */
  readPhoneNumber = (uid: string, idToken: string) => this.#claimsOf(uid, idToken)?.phone_number;

  /** Returns the claims of a valid ID token of any user. */
  readIdToken(idToken: string) {
    const claims = readToken(idToken);
    return claims?.use === 'phone' && claims.exp * 1000 > this.#getTime() ? claims : undefined;
  }

  #claimsOf(uid: string, idToken: string) {
    const claims = this.readIdToken(idToken);
    return claims?.sub === uid ? claims : undefined;
  }

  #findPhoneNumber = (uid: string) => [...this.#uids].find(([, owner]) => owner === uid)?.[0];
  #hasExpired = (sent: SentCode) => this.#getTime() - sent.sentAt > codeLifetime;
}
