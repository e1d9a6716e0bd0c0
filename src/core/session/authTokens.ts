import { readText, type JsonObject } from '../json';

export interface AuthTokens {
  readonly accessToken: string;
  readonly refreshToken: string;
}

/** Signed out. */
export const noTokens: AuthTokens = { accessToken: '', refreshToken: '' };

/** A token that is missing reads as "". */
export const parseAuthTokens = (json: JsonObject): AuthTokens => ({
  accessToken: readText(json, 'accessToken'),
  refreshToken: readText(json, 'refreshToken'),
});

/** Whether a token's time is over. One that can't be read counts as good: the back end decides. */
export function isTokenExpired(token: string): boolean {
  // Every request asks about the same one, and reading it takes a slow phone a millisecond.
  if (token !== lastRead.token) lastRead = { token, endsAt: readEnd(token) };
  return Date.now() > lastRead.endsAt;
}

let lastRead = { token: '', endsAt: Infinity };

function readEnd(token: string): number {
  try {
    const payload = token.split('.')[1] ?? '';
    const { exp } = JSON.parse(atob(payload.replaceAll('-', '+').replaceAll('_', '/'))) as { exp: number };
    return exp * 1000;
  } catch {
    return Infinity;
  }
}
