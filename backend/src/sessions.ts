import { randomUUID } from 'node:crypto';
import type { Data } from './data/data.ts';
import { type Claims, readToken, signToken } from './jwt.ts';
import { Refusal } from './refusal.ts';

export interface Lifetimes {
  accessTokenTtlSeconds: number;
  refreshTokenTtlSeconds: number;
}

export interface TokenPair {
  accessToken: string;
  refreshToken: string;
}

export const shortLifetimes: Lifetimes = { accessTokenTtlSeconds: 20, refreshTokenTtlSeconds: 60 };
const defaultLifetimes: Lifetimes = { accessTokenTtlSeconds: 3600, refreshTokenTtlSeconds: 30 * 24 * 3600 };

/** Issues, checks and revokes tokens. */
export class Sessions {
  lifetimes = defaultLifetimes;
  /** Whether each refresh token can be used only once, as on many back ends. */
  singleUseRefreshTokens = false;
  #data: Data;
  #getTime: () => number;
  #epochs = new Map<string, number>();
  #usedRefreshTokens = new Set<string>();

  constructor(data: Data, getTime: () => number) {
    this.#data = data;
    this.#getTime = getTime;
  }

  start(personId: string, lifetimes?: Lifetimes | null): TokenPair {
    const { accessTokenTtlSeconds, refreshTokenTtlSeconds } = lifetimes ?? this.lifetimes;
    const createToken = (use: Claims['use'], lifetime: number) =>
      signToken({
        sub: personId,
        exp: this.#seconds() + lifetime,
        use,
        epoch: this.#epoch(personId),
        jti: randomUUID(),
      });
    return {
      accessToken: createToken('access', accessTokenTtlSeconds),
      refreshToken: createToken('refresh', refreshTokenTtlSeconds),
    };
  }

  /** Returns whose access token this is; undefined if it is invalid or revoked, or if the account was deleted. */
  read(accessToken: string) {
    const claims = this.#readValidToken(accessToken);
    if (claims?.use !== 'access') return undefined;
    return { personId: claims.sub, expiresAt: claims.exp * 1000, hasExpired: this.#hasExpired(claims) };
  }

  refresh({ accessToken, refreshToken }: TokenPair, lifetimes?: Lifetimes | null) {
    const access = this.#readValidToken(accessToken);
    const refresh = this.#readValidToken(refreshToken);
    const isRefreshable = refresh?.use === 'refresh' || refreshToken === accessToken;
    if (
      access?.use !== 'access' ||
      !refresh ||
      !isRefreshable ||
      refresh.sub !== access.sub ||
      this.#hasExpired(refresh) ||
      (this.singleUseRefreshTokens && this.#usedRefreshTokens.has(refreshToken))
    )
      throw new Refusal('Unauthenticated', 'these tokens are not valid for a refresh');
    this.#usedRefreshTokens.add(refreshToken);
    return { personId: refresh.sub, tokens: this.start(refresh.sub, lifetimes) };
  }

  /** Revokes every token that the person holds. */
  end(personId: string) {
    this.#epochs.set(personId, this.#epoch(personId) + 1);
  }

  #readValidToken(token: string) {
    const claims = readToken(token);
    const isValid = claims && this.#data.people.has(claims.sub) && claims.epoch === this.#epoch(claims.sub);
    return isValid ? claims : undefined;
  }

  #epoch = (personId: string) => this.#epochs.get(personId) ?? 0;
  #seconds = () => Math.floor(this.#getTime() / 1000);
  #hasExpired = (claims: Claims) => claims.exp * 1000 <= this.#getTime();
}
